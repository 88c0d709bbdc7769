namespace Toybox;

/// <summary>Spring animation for pressing and releasing a <see cref="UiControl"/>, with a slight overshoot.</summary>
struct PressSpring
{
    const float Stiffness = 900;
    const float Damping = 34;

    // Velocity of the progress, per second.
    float speed;

    /// <summary>Animation progress, from 0 (released) to 1 (pressed).</summary>
    public float Progress { get; private set; }

    /// <summary>Advances the spring by one time step towards a target progress.</summary>
    public void Step(float target, float seconds)
    {
        const float MaxRestingDistance = .002f;
        const float MaxRestingSpeed = .05f;
        if (Progress == target && speed == 0) return;
        speed += ((target - Progress) * Stiffness - speed * Damping) * seconds;
        Progress += speed * seconds;
        bool isAtRest = MathF.Abs(Progress - target) < MaxRestingDistance && MathF.Abs(speed) < MaxRestingSpeed;
        if (!isAtRest) return;
        Progress = target;
        speed = 0;
    }
}
