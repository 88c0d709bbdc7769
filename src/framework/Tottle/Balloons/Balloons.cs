using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>What the states of figures with balloons have in common.</summary>
static class Balloons
{
    /// <summary>Whoever counts the balloons of a figure. Without, it has none as far as anybody knows.</summary>
    public static T? HolderOf<T>(MobbiTottle tottle) where T : Component
    {
        var holder = tottle.Get<T>();
        if (holder is null) Log.Error("Balloon holding states require a balloon holding behavior");
        return holder;
    }

    public static int Count(this BalloonHoldingBehavior? holder) => holder.OrNull()?.NumBalloonsHeld ?? 0;

    public static ITottleState NewDraggingState(this BalloonHoldingBehavior? holder) =>
        holder.Count() > 0 ? new DraggingWithBalloonState() : new DraggingState();

    /// <summary>For those who were about to float but have nothing to float with.</summary>
    public static ITottleState GetDown(MobbiTottle tottle) => tottle.IsInAir ? new FallingState(MobbiTottle.FacingCamera) : new IdleState();

    /// <summary>Looks out of the picture for a moment, full of surprise.</summary>
    public static void Marvel(MobbiTottle tottle)
    {
        tottle.PushExpression(HumanExpression.Surprised, 2, true);
        if (Camera.Main is { } camera) tottle.SetTemporaryObjectOfInterest(camera.Transform, 2, true);
    }

    /// <summary>The rotation that faces the viewer, upright.</summary>
    public static Quaternion RotationToCamera(MobbiTottle tottle) => Camera.Main is { } camera
        ? Angle.LookRotation((camera.Transform.Position - tottle.Transform.Position).With(y: 0)) : MobbiTottle.FacingCamera;
}
