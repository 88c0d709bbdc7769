namespace Mobbi.SpaceShuttle;

/// <summary>Animates a prop's fall to a free spot on the ground, under high gravity.</summary>
sealed class HeavyFall(GravityProp prop)
{
    const float Duration = .5f;

    TweenSequence? movement;

    /// <summary>X coordinate of the landing position. Null unless the prop is falling or has landed.</summary>
    public float? LandingX { get; private set; }

    public void Begin()
    {
        movement?.Kill();
        movement = Tweening.Sequence(prop);
        LandingX = SceneController_ZGRV.Instance.gravityPropController.FindLandingX(prop);
        movement.Append(prop.Transform.MoveTo(Duration, x: LandingX, y: prop.draggingPlane.Y).WithEase(Ease.InQuad))
            .Join(prop.Transform.RotateTo(prop.dragRotation, Duration))
            .WhenDone(() => prop.Land(prop.Transform.Position with { Y = 0 }));
    }

    /// <summary>Stops the fall, and frees the landing spot for other props.</summary>
    public void Cancel()
    {
        LandingX = null;
        movement?.Kill();
    }
}
