namespace Mobbi.Treehouse;

/// <summary>Rope bridge that spans a gap in the floor of a dream tree. The dreaming kid crosses it in two hops.</summary>
public sealed class DRTRBridge : Component
{
    public CheckPoint left = null!;
    public CheckPoint middle = null!;
    public CheckPoint right = null!;
}
