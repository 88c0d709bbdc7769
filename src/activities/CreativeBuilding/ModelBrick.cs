namespace Mobbi.CreativeBuilding;

/// <summary>Lets a brick answer to fingers, whatever the game makes of the touch: loose ones wobble, those of a finished model let all of it cheer.</summary>
public sealed class ModelBrick : Component, IPointerDown, IPointerClick
{
    public SceneObject Look { get; set; } = null!;

    public Trophy? trophy;

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        if (trophy!.IsFinished) return;
        Look.Act("Wobble");
        Sound.Play("brick_tap", Transform);
    }

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        if (!finger.IsDragging) trophy!.Cheer(Transform.Position);
    }
}
