namespace Mobbi.Farm;

/// <summary>
/// Run-up and jump of an animal into the mud or the washing trough. If another animal gets there first, the jump is abandoned.
/// </summary>
sealed class RunningJump(BathTimeAnimal animal, BaseSnapPeg peg)
{
    /// <summary>Makes the animal run towards the peg, and jump once it is within the stopping distance.</summary>
    /// <param name="stoppingDistance">Take-off distance from the peg, in units.</param>
    /// <param name="ignoresBounds">Whether the animal may leave the yard on its way.</param>
    public void Begin(float stoppingDistance, bool ignoresBounds) =>
        animal.RunToTarget(peg.Transform, stoppingDistance, ignoresBounds, JumpIn);

    void JumpIn()
    {
        if (peg.IsAvailableAndUnoccupied) animal.JumpInMudOrWater(peg.Transform, Splash);
        else animal.DefaultLandAction();
    }

    void Splash()
    {
        if (!peg.IsAvailableAndUnoccupied)
        {
            animal.DefaultLandAction();
            return;
        }

        animal.SplashStrength = MudPuddle.SplashStrength.Strong;
        animal.AttachToBaseSnapPeg(peg);
        if (BathTimeController.Instance.IsActiveScene)
            CameraEffects.Instance?.ZoomFocus(animal.Transform.Position + animal.Transform.Up, distance: 12, duration: 3);
    }
}
