namespace Mobbi.Treehouse;

/// <summary>Component for a rope bridge between two parts of a floor in a dream tree. The dreaming child crosses it in two hops.</summary>
public sealed class DRTRBridge : Component
{
    public CheckPoint left = null!;
    public CheckPoint middle = null!;
    public CheckPoint right = null!;
}
