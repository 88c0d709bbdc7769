namespace Mobbi.SpaceShuttle;

/// <summary>Animates a prop's hop from an astronaut or another prop down to a free spot on the ground.</summary>
sealed class PropHop(GravityProp prop)
{
    /// <summary>Height of the hop above the straight line to the ground, in units.</summary>
    const float Height = .5f;

    /// <summary>Duration of the hop under normal gravity, in seconds.</summary>
    const float NormalDuration = .6f;

    /// <summary>Duration of the hop under low gravity, in seconds.</summary>
    const float LowGravityDuration = 1.2f;

    Tweener? movement;
    float targetX;

    /// <summary>X coordinate of the landing position. Null unless the prop is hopping.</summary>
    public float? LandingX => movement is { IsAlive: true } ? targetX : null;

    public void Begin()
    {
        float duration = prop.gravityState == GravityState.Low ? LowGravityDuration : NormalDuration;
        targetX = SceneController_ZGRV.Instance.gravityPropController.FindLandingX(prop);
        var target = new Vector3(targetX, prop.groundLevel, prop.draggingPlane.Z);
        movement = Tweening.Sequence(prop).Append(prop.Transform.JumpTo(target, Height, duration))
            .Join(prop.Transform.RotateTo(prop.dragRotation, duration));
    }

    public void Cancel() => movement?.Kill();
}
