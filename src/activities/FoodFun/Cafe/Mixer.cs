namespace Mobbi.FoodFun;

/// <summary>Whisks a pot of batter or a drink for three seconds.</summary>
public sealed class Mixer : KitchenMachine
{
    const float MixTime = 3;

    public SceneObject potPrefab = null!;
    public SoundSource loopAudioSource = null!;
    public ParticleSystem splatsParticles = null!;
    public Transform whisk = null!;

    /// <summary>How fast it runs, 0 to 1: pitch and volume follow.</summary>
    float speed;

    public Pot SpawnNewPot() => Cafe.Spawn<Pot>(potPrefab);

    public override void HandleTap()
    {
        if (Item is { IsMixed: false }) SwitchOn();
        else CallStaff();
    }

    /// <summary>Once it runs it is left alone: an impatient child taps on, and would have it begin again and again.</summary>
    public void SwitchOn()
    {
        if (!IsWorking) Close();
    }

    public override void CharacterReachedFloorMark(ComplexCharacter staff) => (staff as BakingStaff)?.UseMixer();

    /// <summary>A glass is too tall for the lid to come all the way down.</summary>
    public override void Close()
    {
        fullyClosedAngles = new(0, 0, Item is null or Pot ? 0 : 35);
        base.Close();
    }

    protected override void StopWork()
    {
        base.StopWork();
        splatsParticles.Rate = 0;
    }

    protected override IEnumerator<Wait> Work(CafeItem item)
    {
        splatsParticles.StartColour = (item.pulpColor, item.skinColor);
        splatsParticles.Rate = 10;
        yield return Wait.While(() => Item == item, atMost: MixTime);
        if (Item == item)
        {
            if (Cafe.Grandma.HasEmptyHands) Cafe.Grandma.Happy();
            item.IsMixed = true;
        }
        Open();
    }

    protected override void OnUpdate()
    {
        if (speed == 0 && !IsWorking) return;
        if (speed == 0) loopAudioSource.Play();
        speed = speed.MoveToward(IsWorking ? 1 : 0, 2 * Time.Delta);
        loopAudioSource.Volume = speed;
        loopAudioSource.Pitch = speed;
        if (speed == 0) loopAudioSource.Stop();
        whisk.Rotate(y: 1100 * speed * Time.Delta);
        ItemRef.LocalAngles = new(0, 0, 4 * speed * Curves.Swing((float)Time.Now, 7));
    }
}
