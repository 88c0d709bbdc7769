using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Boom of a level crossing's barrier. Rises and comes down with sounds.</summary>
sealed class BarrierBoom(Barrier_TSG barrier)
{
    const float OpeningSeconds = 1;
    const float ClosingSeconds = 2;

    // Rotation of the raised boom, in degrees.
    static readonly Vector3 raisedAngles = new(0, 0, -90);

    // Tween of the last movement up or down, or null.
    Tweener? moving;

    public bool IsMoving => moving is { IsAlive: true };

    Transform Boom => barrier.movablePart;

    /// <summary>Shakes the boom as a prompt for the player.</summary>
    public void Shake()
    {
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Boom);
        Boom.ShakeAsPrompt();
    }

    public Tweener Raise() => Turn(raisedAngles, OpeningSeconds, SFX.tsg_barrier_open);

    public Tweener Lower() => Turn(Vector3.Zero, ClosingSeconds, SFX.tsg_barrier_close);

    Tweener Turn(Vector3 angles, float seconds, string sound)
    {
        PlaySoundOnTransform(sound, Boom);
        Tweening.Kill(Boom);
        moving = Boom.RotateLocalTo(angles, seconds).WithEase(Ease.OutQuad);
        return moving;
    }
}
