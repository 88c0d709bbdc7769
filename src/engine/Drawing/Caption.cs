namespace Toybox;

/// <summary>Text label below an object in exported images, such as overviews of all toys. Not shown in the game.</summary>
public sealed class Caption : Component
{
    static readonly List<Caption> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Caption> All => all;

    public string Text { get; set; } = "";

    /// <summary>Font size, as a fraction of the image height.</summary>
    public float Size { get; set; } = .018f;

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
