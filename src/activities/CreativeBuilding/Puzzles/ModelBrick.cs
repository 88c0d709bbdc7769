namespace Mobbi.CreativeBuilding;

/// <summary>
/// The looks of a model's brick, whatever the game makes of it: it is smaller while it lies in the <see cref="LooseRow"/>, wobbles under a
/// finger, and lets all of a finished model cheer.
/// </summary>
public sealed class ModelBrick : Component, IPointerDown, IPointerClick
{
    /// <summary>Shares of its full size by which it grows or shrinks in a second.</summary>
    const float ScaleSpeed = 2.6f;

    public FreeBuildKiroBrick brick = null!;

    public BuildBlueprint model = null!;

    public Trophy trophy = null!;

    /// <summary>Around all that is seen of it. Its object is what shrinks, and the look hangs on that.</summary>
    public BoxCollider box = null!;

    public SceneObject look = null!;

    bool wasLoose;

    /// <summary>The share of its full size that it has while it lies about.</summary>
    public float LooseScale { get; set; } = 1;

    /// <summary>It has left the model, and is neither carried nor on its way back.</summary>
    public bool IsLoose => Transform.Parent is null && !brick.IsDragged && !brick.IsClicked && model.TappedBlock != brick;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (trophy.IsFinished) return;
        look.Animate("Wobble");
        Sound.Play("brick_tap", Transform);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) trophy.Cheer(Transform.Position);
    }

    protected override void OnUpdate()
    {
        bool isLying = IsLoose;
        if (isLying && !wasLoose)
            foreach (var seat in brick.snapPegsForHuman) BuildAssistant.SendDown(seat.AttachedItem as Animal);
        wasLoose = isLying;
        float size = box.Transform.LocalScale.X;
        float wanted = isLying ? LooseScale : 1;
        float step = ScaleSpeed * Time.Delta;
        if (size != wanted) box.Transform.LocalScale = new(Math.Clamp(wanted, size - step, size + step));
    }
}
