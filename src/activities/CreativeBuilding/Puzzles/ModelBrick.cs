namespace Mobbi.CreativeBuilding;

/// <summary>
/// Brick of a puzzle model. Shrinks in the <see cref="LooseBrickRow"/>, and wobbles when touched. In a finished model, a tap on a brick
/// makes the whole model cheer.
/// </summary>
public sealed class ModelBrick : Component, IPointerDown, IPointerClick
{
    /// <summary>Maximum rate at which the brick's scale changes, per second.</summary>
    const float ScaleSpeed = 2.6f;

    public FreeBuildKiroBrick kiroBrick = null!;

    public BuildBlueprint blueprint = null!;

    public ModelCelebration modelCelebration = null!;

    /// <summary>Collider of the brick, on the parent of <see cref="visual"/>. Scale that parent to resize the brick.</summary>
    public BoxCollider box = null!;

    /// <summary>Object with the renderer of the brick.</summary>
    public SceneObject visual = null!;

    bool wasLoose;

    /// <summary>Scale of the brick while it is loose. 1 is full size.</summary>
    public float LooseScale { get; set; } = 1;

    /// <summary>Whether the brick is loose: neither part of the model nor currently dragged or animated.</summary>
    public bool IsLoose => Transform.Parent is null && !kiroBrick.IsDragged && !kiroBrick.IsClicked && blueprint.TappedBlock != kiroBrick;

    /// <summary>X coordinate of the loose brick's centre, in world space.</summary>
    public float CentreX => Transform.Position.X + box.Centre.X * LooseScale;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (modelCelebration.IsFinished) return;
        visual.TriggerAnimation("Wobble");
        Sound.Play("brick_tap", Transform);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) modelCelebration.Cheer(Transform.Position);
    }

    protected override void OnUpdate()
    {
        bool isLoose = IsLoose;
        if (isLoose && !wasLoose) MakeCharactersJumpOff();
        wasLoose = isLoose;
        ApproachTargetScale(isLoose);
    }

    void MakeCharactersJumpOff()
    {
        foreach (var seat in kiroBrick.snapPegsForHuman) BuildAssistant.MakeCharacterJumpOff(seat.AttachedItem as Animal);
    }

    void ApproachTargetScale(bool isLoose)
    {
        float scale = box.Transform.LocalScale.X;
        float targetScale = isLoose ? LooseScale : 1;
        float maxChange = ScaleSpeed * Time.Delta;
        if (scale != targetScale) box.Transform.LocalScale = new(Math.Clamp(targetScale, scale - maxChange, scale + maxChange));
    }
}
