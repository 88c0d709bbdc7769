namespace Mobbi.AnimalNurturing;

/// <summary>Brick that sends the pet to the toilet.</summary>
public sealed class ToiletBrick_PETS : JumpingBrick
{
    const float FartChance = .3f;

    public ToiletBrick_PETS() => returnAfterSeconds = 3;

    protected override void PlayTapSound() => Sound.PlayIfIdle(SFX.pets_brick_click, Transform);

    protected override void TurnOn()
    {
        if (GameRandom.Happens(FartChance)) After(returnAfterSeconds / 3, PlayFart);
    }

    protected override void TurnOff()
    {
        if (House.IsAlive()) Sound.PlayIfIdle(SFX.pets_bathroom_toilet_flush, Pet);
    }

    void PlayFart() => Sound.PlayIfIdle(SFX.pets_bathroom_toilet_fart, Pet);
}
