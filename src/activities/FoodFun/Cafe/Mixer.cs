namespace Mobbi.FoodFun;

/// <summary>Café mixer. Takes three seconds to mix a pot of batter or a drink.</summary>
public sealed class Mixer : KitchenMachine
{
    const float SplatsPerSecond = 10;
    const float MixTime = 3;

    /// <summary>Rate of change of <see cref="speedFraction"/> when the mixer starts or stops, per second.</summary>
    const float Acceleration = 2;

    /// <summary>Maximum spin speed of the whisk, in degrees per second.</summary>
    const float WhiskSpeed = 1100;

    /// <summary>Maximum tilt of the shaking item in the mixer, in degrees.</summary>
    const float ShakeAngle = 4;

    /// <summary>Lid angle when there is a glass in the mixer, in degrees. Glasses are too tall for the lid to close fully.</summary>
    const float LidAngleOverGlass = 35;

    public SceneObject potPrefab = null!;
    public SoundSource loopAudioSource = null!;
    public ParticleSystem splatsParticles = null!;
    public Transform whisk = null!;

    /// <summary>Current speed from 0 to 1, which also sets the pitch and volume of the sound.</summary>
    float speedFraction;

    /// <summary>Always false, because the baker opens the mixer herself when she brings something.</summary>
    public override bool OpensOnApproach => false;

    public Pot SpawnNewPot() => Cafe.Spawn<Pot>(potPrefab);

    public override void HandleTap()
    {
        if (Item is { IsMixed: false }) CloseLidAndMix();
        else CallStaff();
    }

    /// <summary>
    /// Closes the lid and starts mixing. Has no effect if the mixer is already running, so that extra taps do not restart it.
    /// </summary>
    public void CloseLidAndMix()
    {
        if (!IsWorking) Close();
    }

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as BakingStaff)?.UseMixer();

    /// <summary>Closes the lid, and starts mixing if there is an item in the mixer.</summary>
    public override void Close()
    {
        bool canCloseFully = Item is null or Pot;
        fullyClosedAngles = new(0, 0, canCloseFully ? 0 : LidAngleOverGlass);
        base.Close();
    }

    protected override void StopProcessing()
    {
        base.StopProcessing();
        splatsParticles.Rate = 0;
    }

    protected override IEnumerator<Wait> ProcessItem(CafeItem item)
    {
        splatsParticles.StartColourRange = (item.pulpColor, item.skinColor);
        splatsParticles.Rate = SplatsPerSecond;
        yield return Wait.While(() => Item == item, timeout: MixTime);
        if (Item == item)
        {
            if (Cafe.Grandma.HasEmptyHands) Cafe.Grandma.LookHappy();
            item.IsMixed = true;
        }
        Open();
    }

    protected override void OnUpdate()
    {
        bool wasStandingStill = speedFraction == 0;
        if (wasStandingStill && !IsWorking) return;
        if (wasStandingStill) loopAudioSource.Play();
        speedFraction = speedFraction.MoveToward(IsWorking ? 1 : 0, Acceleration * Time.Delta);
        loopAudioSource.Volume = speedFraction;
        loopAudioSource.Pitch = speedFraction;
        if (speedFraction == 0) loopAudioSource.Stop();
        whisk.Rotate(y: WhiskSpeed * speedFraction * Time.Delta);
        ItemRef.LocalEulerAngles = new(0, 0, ShakeAngle * speedFraction * Curves.SineWave((float)Time.Now, 7));
    }
}
