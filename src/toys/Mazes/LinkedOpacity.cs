namespace Toybox.Toys.Mazes;

/// <summary>Gives a picture the paleness of another: a light or a shadow goes when that goes which it belongs to.</summary>
public sealed class LinkedOpacity : Component
{
    public UiImage with = null!;

    UiImage own = null!;

    protected override void OnCreated() => own = this.Require<UiImage>();

    protected override void OnLateUpdate() => own.Alpha = with.Alpha;
}
