using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>Helper methods for the states of figures holding balloons.</summary>
static class Balloons
{
    /// <summary>Number of balloons that a figure needs to float.</summary>
    public const int CountToFloat = 2;

    /// <summary>Returns the component that tracks a figure's balloons. Logs an error and returns null if there is none.</summary>
    public static T? RequireBalloonHolder<T>(MobbiTottle tottle) where T : Component
    {
        var holder = tottle.Get<T>();
        if (holder is null) Log.Error("Balloon holding states require a balloon holding behavior");
        return holder;
    }

    public static int CountBalloons(this BalloonHoldingBehavior? holder) => holder.AliveOrNull()?.NumBalloonsHeld ?? 0;

    public static ITottleState NewDraggingState(this BalloonHoldingBehavior? holder) =>
        holder.CountBalloons() > 0 ? new DraggingWithBalloonState() : new DraggingState();

    /// <summary>Creates the next state for a figure without balloons: falling if it is airborne, otherwise idle.</summary>
    public static ITottleState CreateStateWithoutBalloons(MobbiTottle tottle) =>
        tottle.IsInAir ? new FallingState(MobbiTottle.FacingCamera) : new IdleState();

    /// <summary>Makes a figure look at the camera with a surprised expression.</summary>
    public static void LookSurprisedAtCamera(MobbiTottle tottle)
    {
        tottle.PushExpression(HumanExpression.Surprised, duration: 2, overwritePreviousExpressions: true);
        if (Camera.Main is { } camera) tottle.SetTemporaryObjectOfInterest(camera.Transform, timeOut: 2, overrideCurrent: true);
    }

    /// <summary>Returns the rotation around the vertical axis that makes a figure face the camera.</summary>
    public static Quaternion GetRotationToCamera(MobbiTottle tottle) => Camera.Main is { } camera
        ? Angle.LookRotation((camera.Transform.Position - tottle.Transform.Position).With(y: 0)) : MobbiTottle.FacingCamera;
}
