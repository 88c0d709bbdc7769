namespace Mobbi;

/// <summary>How an older figure hops from one place to another.</summary>
/// <param name="Height">Of the bow above the straight line, for a toy of full size.</param>
/// <param name="Trigger">The movement that goes with it, if any.</param>
public sealed record HopStyle(float Duration = .4f, float Height = .8f, string? Trigger = "Jump") : IShared
{
    public static readonly HopStyle Default = new();
    public static readonly HopStyle ToSit = new(Trigger: "JumpToSit");
}
