namespace Toybox.Toys.Mazes;

/// <summary>Copies the opacity of another image every frame, so that both fade together.</summary>
public sealed class LinkedOpacity : Component
{
    public UiImage source = null!;

    UiImage image = null!;

    protected override void OnCreated() => image = this.Require<UiImage>();

    protected override void OnLateUpdate() => image.Alpha = source.Alpha;
}
