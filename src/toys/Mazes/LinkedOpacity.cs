namespace Toybox.Toys.Mazes;

/// <summary>Copies the opacity of another image in each frame, so that a light or shadow fades together with its object.</summary>
public sealed class LinkedOpacity : Component
{
    public UiImage with = null!;

    UiImage own = null!;

    protected override void OnCreated() => own = this.Require<UiImage>();

    protected override void OnLateUpdate() => own.Alpha = with.Alpha;
}
