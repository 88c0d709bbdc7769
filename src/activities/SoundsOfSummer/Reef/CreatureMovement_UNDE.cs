namespace Mobbi.SoundsOfSummer;

/// <summary>Lets a creature wait outside the picture and swim in when it is its turn to join.</summary>
public sealed class CreatureMovement_UNDE : Component
{
    const float Seconds = 3;
    const float TurnSeconds = .75f;

    static readonly int swimSpeed = Animator.Hash("swimSpeed");

    public Vector3 startingPosition;
    public Vector3 targetPosition;
    public Animator animator = null!;
    public Transform rotationObject = null!;

    /// <summary>Along the way, and in its place.⧉2</summary>
    public Vector3 startingRotation;
    public Vector3 targetRotation;

    Coroutine? joining;

    /// <summary>The seconds until it is there.</summary>
    public float JoinIn()
    {
        Sound.PlayIfIdle(SFX.sosu_underwater_animal_comein, Transform);
        Restart(ref joining, Join());
        return Seconds;
    }

    public void ResetPosition() => Rest(startingPosition, startingRotation);

    public void SetToTargetPosition() => Rest(targetPosition, targetRotation);

    void Rest(Vector3 position, Vector3 angles)
    {
        joining?.Stop();
        animator.SetFloat(swimSpeed, 0);
        Transform.LocalPosition = position;
        rotationObject.LocalAngles = angles;
    }

    IEnumerator<Wait> Join()
    {
        animator.SetFloat(swimSpeed, 5);
        Quaternion from = Angle.Euler(startingRotation);
        Quaternion to = Angle.Euler(targetRotation);
        yield return Over(Seconds, progress =>
        {
            Transform.LocalPosition = Vector3.Lerp(startingPosition, targetPosition, Easing.Quadratic.Out(progress));
            float angle = Math.Clamp(1 - (1 - progress) * Seconds / TurnSeconds, 0, 1);
            rotationObject.LocalRotation = Blend.Lerp(from, to, Easing.Quadratic.Out(angle));
        });
        SetToTargetPosition();
        SceneController_UNDE.Instance.CreatureFinishedMovement();
    }
}
