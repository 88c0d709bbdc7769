using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi;

/// <summary>State of a figure that is tumbling off a building. It lands on the ground and faces the camera.</summary>
/// <param name="end">Landing position of the figure.</param>
sealed class TumblingState(Vector3 end) : FallingState(MobbiTottle.FacingCamera)
{
    const float Duration = .3f;

    Vector3 start;
    Quaternion rotation;
    float time;

    protected override void HandleEnter()
    {
        start = tottle.Transform.Position;
        rotation = tottle.Transform.Rotation;
        base.HandleEnter();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        float progress = time / Duration;
        tottle.Transform.SetPose(Blend.Lerp(start, end, progress), Blend.Lerp(rotation, MobbiTottle.FacingCamera, progress));
        if (progress < 1) return;
        animator.IsInAir = false;
        animator.IsSitting = false;
        HandleGroundHit();
    }
}
