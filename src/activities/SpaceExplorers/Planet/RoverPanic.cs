namespace Mobbi.SpaceExplorers;

/// <summary>Panic reaction of the rover when lifted too high. Lasts until it is back on the ground.</summary>
sealed class RoverPanic(PlanetRover rover, RoverDish dish)
{
    /// <summary>Height above the ground from which the rover panics, in units.</summary>
    const float MaxHeight = 2;

    bool isPanicking;

    bool IsTooHigh
    {
        get
        {
            float height = rover.Transform.Position.Y - PlanetLoop.GetHeight(rover.Transform.Position.X);
            return !rover.IsInsideShuttle && rover.HasLanded && height > MaxHeight;
        }
    }

    public void Update()
    {
        if (IsTooHigh) Begin();
        else if (rover.IsGrounded) isPanicking = false;
        if (isPanicking) dish.Spin();
    }

    void Begin()
    {
        if (isPanicking) return;
        isPanicking = true;
        Sound.RaiseEvent("Rover_Freak_Out", rover.Transform);
    }
}
