namespace Mobbi.Farm;

/// <summary>Run-up and jump of an animal into the mud or the trough, where another animal may arrive first.</summary>
sealed class RunningJump(BathTimeAnimal animal, BaseSnapPeg peg)
{
    /// <summary>Makes the animal run to the peg, and jump when it is within the stopping distance.</summary>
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
