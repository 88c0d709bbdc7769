namespace Mobbi.SpaceExplorers;

/// <summary>
/// Satellite dish on the rover's roof. Rotates slowly, spins fast when the rover is excited, and can locate the astronaut.
/// </summary>
sealed class RoverDish(PlanetRover rover)
{
    /// <summary>Normal rotation speed of the dish, in degrees per second.</summary>
    const float SlowSpin = 40;

    /// <summary>Initial rotation speed of the dish for a fast spin, in degrees per second.</summary>
    const float FastSpin = 520;

    const float SpinDeceleration = 420;

    float speed = SlowSpin;
    Coroutine? searching;

    Transform Pivot => rover.satellitePivot;

    public void Spin() => speed = FastSpin;

    /// <summary>Plays a search animation: the dish turns around once, and then points towards the astronaut.</summary>
    public void FindAstronaut() => rover.Restart(ref searching, Search());

    IEnumerator<Wait> Search()
    {
        const float SearchSpin = 300;
        const float AimingRate = 4;
        Sound.RaiseEvent("Rover_Finding_Astronaut", rover.Transform);
        yield return rover.Over(1.3f, _ => Pivot.Rotate(y: SearchSpin * Time.Delta));
        yield return rover.Over(1, _ =>
        {
            var targetRotation = Angle.Euler(0, rover.TargetSide > 0 ? 0 : 180, 0);
            Pivot.LocalRotation = Blend.Lerp(Pivot.LocalRotation, targetRotation, AimingRate * Time.Delta);
        });
    }

    /// <summary>Rotates the dish, except while it is locating the astronaut. Called every frame.</summary>
    public void Update()
    {
        speed = speed.MoveToward(SlowSpin, SpinDeceleration * Time.Delta);
        bool isSearching = searching is { IsRunning: true };
        if (!isSearching) Pivot.Rotate(y: speed * Time.Delta);
    }
}
