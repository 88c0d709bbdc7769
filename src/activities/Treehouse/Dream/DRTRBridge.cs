namespace Mobbi.Treehouse;

/// <summary>Rope bridge between two parts of a floor. The dreamer crosses it in two hops.</summary>
public sealed class DRTRBridge : Component
{
    public CheckPoint left = null!;
    public CheckPoint middle = null!;
    public CheckPoint right = null!;
}
