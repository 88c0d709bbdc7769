namespace Mobbi.Farm;

/// <summary>
/// Base class for the sheep and the pug by the fence of the bedtime scene. They turn round with a hop before walking the other way.
/// </summary>
public abstract class FieldAnimal : Animal
{
    protected static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    protected static SecondaryCharacterController Field => Bedtime.secondaryCharacterController;

    protected bool IsBehind(Vector3 position) => Vector3.Dot(Transform.Forward, position - Transform.Position) < 0;

    protected virtual void WalkToPosition(Vector3 target, Action callback)
    {
        if (isDragged) return;
        Motions.Stop();
        if (IsBehind(target)) TurnTo(target, seconds: .5f, () => WalkTo(target, callback));
        else WalkTo(target, callback);
    }

    /// <summary>Turns the animal towards a target with a hop.</summary>
    /// <param name="callback">Called after the turn, unless the player picks the animal up first.</param>
    protected void TurnTo(Vector3 target, float seconds, Action callback)
    {
        StopWalking();
        Motions.TurnTo(target, callback, style: new(MinAngle: -1, Delay: 0, seconds));
    }

    /// <summary>Makes the animal walk to an off-screen x coordinate, and then destroys it.</summary>
    protected void WalkOffScreenTo(float x) => WalkToPosition(Transform.Position.With(x: x), Object.Destroy);

    protected override void OnStarted()
    {
        base.OnStarted();
        Bedtime.SubscribeToSounds(this.Require<AnimationEventHandler>());
    }

    // Makes an animal that was dragged along the ground land immediately, because it does not fall. Called when the drag ends.
    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!isInAir) NextFrame(Land);
    }
}
