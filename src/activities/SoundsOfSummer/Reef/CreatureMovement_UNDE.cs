namespace Mobbi.SoundsOfSummer;

/// <summary>Movement of a sea creature that joins in a later level. It waits off-screen, and then swims in.</summary>
public sealed class CreatureMovement_UNDE : Component
{
    /// <summary>Time for the sea creature to swim to its target position, in seconds.</summary>
    const float SwimSeconds = 3;

    /// <summary>Duration of the sea creature's turn towards the viewer at the end of its swim, in seconds.</summary>
    const float TurnSeconds = .75f;

    static readonly int swimSpeed = Animator.Hash("swimSpeed");

    public Vector3 startingPosition;
    public Vector3 targetPosition;
    public Animator animator = null!;

    /// <summary>Transform that turns the sea creature.</summary>
    public Transform rotationObject = null!;

    /// <summary>Euler angles of the sea creature while swimming in, in degrees.</summary>
    public Vector3 startingRotation;

    /// <summary>Euler angles of the sea creature at its target position, in degrees.</summary>
    public Vector3 targetRotation;

    Coroutine? joining;

    /// <summary>Makes the sea creature swim in, and returns how long this takes, in seconds.</summary>
    public float JoinIn()
    {
        Sound.PlayIfIdle(SFX.sosu_underwater_animal_comein, Transform);
        Restart(ref joining, SwimToTarget());
        return SwimSeconds;
    }

    IEnumerator<Wait> SwimToTarget()
    {
        animator.SetFloat(swimSpeed, 5);
        var start = Angle.Euler(startingRotation);
        var end = Angle.Euler(targetRotation);
        yield return Over(SwimSeconds, progress =>
        {
            Transform.LocalPosition = Vector3.Lerp(startingPosition, targetPosition, Easing.Quadratic.Out(progress));
            float turnProgress = Math.Clamp(1 - (1 - progress) * SwimSeconds / TurnSeconds, 0, 1);
            rotationObject.LocalRotation = Blend.Lerp(start, end, Easing.Quadratic.Out(turnProgress));
        });
        Place(targetPosition, targetRotation);
        SceneController_UNDE.Instance.CreatureFinishedMovement();
    }

    void Place(Vector3 position, Vector3 angles)
    {
        animator.SetFloat(swimSpeed, 0);
        Transform.LocalPosition = position;
        rotationObject.LocalEulerAngles = angles;
    }

    public void ResetPosition() => StopAt(startingPosition, startingRotation);

    void StopAt(Vector3 position, Vector3 angles)
    {
        joining?.Stop();
        Place(position, angles);
    }

    public void SetToTargetPosition() => StopAt(targetPosition, targetRotation);
}
