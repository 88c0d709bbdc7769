namespace Mobbi.SummerAdventure;

/// <summary>
/// State of a conga dancer that bounces off the end of the slide and turns to the left. In a high bounce, it spins the other way round.
/// </summary>
sealed class ButtBounce(Vector3 end, KeyframeCurve curve, bool isHigh, Action doOnComplete)
    : BounceOnButtState(end, doOnComplete, isHigh ? 2 : 1, curve, Seconds)
{
    const float Seconds = .45f;
    const float LeftYaw = 270;

    float startYaw;
    float time;

    protected override void HandleEnter()
    {
        startYaw = tottle.Transform.EulerAngles.Y;
        base.HandleEnter();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        time += deltaTime;
        float endYaw = isHigh ? LeftYaw - 360 : LeftYaw;
        float yaw = float.Lerp(startYaw, endYaw, MathF.Min(time / Seconds, 1));
        tottle.Transform.Rotation = Angle.Euler(0, yaw, 0);
    }
}
