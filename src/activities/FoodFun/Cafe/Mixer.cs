namespace Mobbi.FoodFun;

/// <summary>Mixer of the café, which mixes a pot of batter or a drink in three seconds.</summary>
public sealed class Mixer : KitchenMachine
{
    const float SplatsPerSecond = 10;
    const float MixTime = 3;

    /// <summary>Rate at which <see cref="speedFraction"/> changes when the mixer is switched on or off, per second.</summary>
    const float Acceleration = 2;

    /// <summary>Maximum rotation speed of the mixer's whisk, in degrees per second.</summary>
    const float WhiskSpeed = 1100;

    /// <summary>Maximum tilt of the item that shakes in the mixer, in degrees.</summary>
    const float ShakeAngle = 4;

    /// <summary>Rotation of the mixer's lid above a glass, in degrees. A glass is too tall for the lid to close completely.</summary>
    const float LidAngleOverGlass = 35;

    public SceneObject potPrefab = null!;
    public SoundSource loopAudioSource = null!;
    public ParticleSystem splatsParticles = null!;
    public Transform whisk = null!;

    /// <summary>Current speed of the mixer from 0 to 1, which also determines the pitch and the volume of the sound.</summary>
    float speedFraction;

    /// <summary>False, because the baker opens the mixer herself when she brings something.</summary>
    public override bool OpensOnApproach => false;

    public Pot SpawnNewPot() => Cafe.Spawn<Pot>(potPrefab);

    public override void HandleTap()
    {
        if (Item is { IsMixed: false }) CloseLidAndMix();
        else CallStaff();
    }

    /// <summary>Starts the mixer. Does nothing if it is already running, so that further taps do not restart it.</summary>
    public void CloseLidAndMix()
    {
        if (!IsWorking) Close();
    }

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as BakingStaff)?.UseMixer();

    /// <summary>Closes the lid of the mixer, and starts to mix the item below it.</summary>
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
