namespace Toybox;

/// <summary>A name written below a spot of the world, for sheets that people read.</summary>
public sealed class Caption : Component
{
    static readonly List<Caption> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Caption> All => all;

    public string Text { get; set; } = "";

    /// <summary>Height of the letters as a share of the picture's.</summary>
    public float Size { get; set; } = .018f;

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
