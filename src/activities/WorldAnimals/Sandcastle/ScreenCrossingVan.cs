namespace Mobbi.WorldAnimals;

/// <summary>Ice cream van that stops on the road until the player taps it. Then it hops, honks and drives on.</summary>
public sealed class ScreenCrossingVan : ScreenCrosser
{
    /// <summary>Maximum distance from its stop for the van to count as having arrived, in units.</summary>
    const float ArrivalDistance = .2f;

    public float hopTime = .5f;
    public float hopHeight = .5f;

    /// <summary>Part of the van that hops, excluding the dust behind it.</summary>
    public Transform hopper = null!;

    public ParticleSystem dirtParticles = null!;
    public SoundSource engineLoopAudio = null!;
    public SoundSource oneShotAudio = null!;

    /// <summary>Horn sound of the parked van when it hops.</summary>
    public SoundClip hornSoundWithMusic = null!;

    /// <summary>Horn sound of the moving van when it hops.</summary>
    public SoundClip hornSound = null!;

    Vector3 originalPosition;
    Stage stage;
    bool isHopping;

    /// <summary>Stages of the van's drive across the screen.</summary>
    enum Stage { Arriving, WaitingForTap, Leaving }

    protected override void OnTapped()
    {
        if (isHopping || stage == Stage.Leaving) return;
        RunCoroutine(Hop());
        if (stage == Stage.WaitingForTap) stage = Stage.Leaving;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalPosition = hopper.LocalPosition;
    }

    protected override void OnEnabled() => engineLoopAudio.Play();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        engineLoopAudio.Stop();
        stage = Stage.Arriving;
        isHopping = false;
        hopper.LocalPosition = originalPosition;
    }

    protected override bool SetUp()
    {
        if (!base.SetUp()) return false;
        Transform.EulerAngles = new(0, currentDirection == Direction.RIGHT ? 90 : 270, 0);
        return true;
    }

    protected override IEnumerator<Wait> MoveRoutine()
    {
        Transform.Position = startPosition;
        dirtParticles.Play();
        isMoving = true;
        var stop = Vector3.Lerp(startPosition, endPosition, GameRandom.Range(.4f, .7f));
        for (float time = 0; time < timeToMoveAcrossScreen; time += Time.Delta)
        {
            Transform.Position = Vector3.Lerp(startPosition, endPosition, time / timeToMoveAcrossScreen);
            bool hasReachedStop = stage == Stage.Arriving && Vector3.Distance(Transform.Position, stop) <= ArrivalDistance;
            if (hasReachedStop) yield return Wait.For(ParkUntilTapped());
            yield return Wait.NextFrame;
        }
        OnMoveComplete();
    }

    IEnumerator<Wait> ParkUntilTapped()
    {
        stage = Stage.WaitingForTap;
        while (stage == Stage.WaitingForTap) yield return Wait.NextFrame;
    }

    IEnumerator<Wait> Hop()
    {
        // Fraction of the hop during which the van rises.
        const float RiseFraction = .6f;
        isHopping = true;
        dirtParticles.Stop();
        oneShotAudio.PlayOneShot(stage == Stage.WaitingForTap ? hornSoundWithMusic : hornSound);
        Vector3 ground = originalPosition;
        Vector3 top = ground.Add(y: hopHeight);
        yield return Over(RiseFraction * hopTime, progress => hopper.LocalPosition = Vector3.Lerp(ground, top, progress));
        yield return Over((1 - RiseFraction) * hopTime, progress => hopper.LocalPosition = Vector3.Lerp(top, ground, progress));
        isHopping = false;
        dirtParticles.Play();
    }
}
