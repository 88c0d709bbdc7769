namespace Mobbi.FamilyCamping;

/// <summary>Component for the guitar at the campfire. It returns to its place each time the player or a figure releases it.</summary>
public sealed class AC_Guitar : AC_MobbiProp
{
    const float BounceTime = 1.5f;

    static readonly Vector2 maxBounce = new(.1f, .45f);

    /// <summary>Horizontal offset of the guitar while it wobbles as an idle prompt, over normalised time.</summary>
    public KeyframeCurve xWobble = new((0, 0), (.2f, -1), (.4f, 1), (.6f, -.6f), (.8f, .3f), (1, 0));

    /// <summary>Vertical offset of the guitar while it wobbles as an idle prompt, over normalised time.</summary>
    public KeyframeCurve yWobble = KeyframeCurve.Linear(
        (0, 0), (.12f, .8f), (.2f, 1), (.28f, .8f), (.4f, 0), (.55f, .5f), (.7f, 0), (.8f, .2f), (.9f, 0), (1, 0));

    Coroutine? bounce;

    /// <summary>Whether the guitar is at its place by the campfire. Also true during its idle prompt, in which it bounces there.</summary>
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
