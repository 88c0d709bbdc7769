namespace Mobbi.AnimalNurturing;

/// <summary>Sends the pet to sleep, if it likes.</summary>
public sealed class SleepBrick_PETS : BedroomBrick_PETS
{
    protected override void Use()
    {
        Sound.PlayIfIdle(SFX.pets_brick_click, Transform);
        House.sleeping.SleepOnBed();
    }
}
