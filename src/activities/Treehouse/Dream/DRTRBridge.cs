namespace Mobbi.Treehouse;

/// <summary>A rope bridge between two parts of a floor. One crosses it in hops.</summary>
public sealed class DRTRBridge : Component
{
    public CheckPoint left = null!;
    public CheckPoint middle = null!;
    public CheckPoint right = null!;
}
