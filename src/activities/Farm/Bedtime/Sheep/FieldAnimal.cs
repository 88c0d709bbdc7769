namespace Mobbi.Farm;

/// <summary>What the sheep and the pug have in common: they hop round before they walk the other way.</summary>
public abstract class FieldAnimal : Animal
{
    protected static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    protected static SecondaryCharacterController Field => Bedtime.secondaryCharacterController;

    protected bool IsBehind(Vector3 place) => Vector3.Dot(Transform.Forward, place - Transform.Position) < 0;

    protected virtual void WalkToPosition(Vector3 target, Action callback)
    {
        if (isDragged) return;
        Motions.Stop();
        if (IsBehind(target)) TurnTo(target, seconds: .5f, () => WalkTo(target, callback));
        else WalkTo(target, callback);
    }

    /// <param name="callback">Does not follow if a finger takes it meanwhile.</param>
    protected void TurnTo(Vector3 target, float seconds, Action callback)
    {
        StopWalking();
        Motions.TurnTo(target, callback, style: new(MindsFrom: -1, Delay: 0, seconds));
    }

    /// <summary>Walks out of the picture, and is gone.</summary>
    protected void LeaveAt(float x) => WalkToPosition(Transform.Position.With(x: x), Object.Destroy);

    protected override void OnStarted()
    {
        base.OnStarted();
        Bedtime.Relay(this.Require<AnimationEventHandler>());
    }

    // Put down on the ground, it lands there and then.
    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!isInAir) NextFrame(Land);
    }
}
