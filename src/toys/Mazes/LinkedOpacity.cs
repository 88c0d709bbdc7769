namespace Toybox.Toys.Mazes;

/// <summary>Copies the opacity of another image in each frame. Used for lights and shadows that fade together with their object.</summary>
public sealed class LinkedOpacity : Component
{
    public UiImage with = null!;

    UiImage own = null!;

    protected override void OnCreated() => own = this.Require<UiImage>();

    protected override void OnLateUpdate() => own.Alpha = with.Alpha;
}
