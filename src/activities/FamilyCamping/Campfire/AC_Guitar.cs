namespace Mobbi.FamilyCamping;

/// <summary>Guitar at the campfire. It flies back to its place whenever the player or a character releases it.</summary>
public sealed class AC_Guitar : AC_MobbiProp
{
    const float BounceTime = 1.5f;

    static readonly Vector2 maxBounce = new(.1f, .45f);

    /// <summary>Relative horizontal offset of the guitar during its idle prompt, over normalised time (0 to 1).</summary>
    public KeyframeCurve xWobble = new((0, 0), (.2f, -1), (.4f, 1), (.6f, -.6f), (.8f, .3f), (1, 0));

    /// <summary>Relative vertical offset of the guitar during its idle prompt, over normalised time (0 to 1).</summary>
    public KeyframeCurve yWobble = KeyframeCurve.Linear(
        (0, 0), (.12f, .8f), (.2f, 1), (.28f, .8f), (.4f, 0), (.55f, .5f), (.7f, 0), (.8f, .2f), (.9f, 0), (1, 0));

    Coroutine? bounce;

    /// <summary>Whether the guitar is at its place by the campfire. Also true while it bounces there as an idle prompt.</summary>
    public bool IsOnStand => IsInOriginalPosition || isSignalling;

    bool isSignalling => bounce is { IsRunning: true };

    public override void Signal()
    {
        if (isSignalling || !IsInOriginalPosition) return;
        Sound.RaiseEvent(AC_Controller.AudioId.UkePrompt, Transform);
        var start = Transform.Position;
        bounce = Over(BounceTime, progress =>
        {
            float x = xWobble.Evaluate(progress) * maxBounce.X;
            float y = yWobble.Evaluate(progress) * maxBounce.Y;
            Transform.Position = start.Add(x: x, y: y);
        });
        movement = bounce;
    }

    public override void Detach()
    {
        base.Detach();
        SnapToOriginalPosition();
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        SnapToOriginalPosition();
    }
}
