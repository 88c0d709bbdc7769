namespace Mobbi.AnimalNurturing;

/// <summary>Brick that sends the pet to sleep. The pet refuses unless sleep is its current wish.</summary>
public sealed class SleepBrick_PETS : BedroomBrick_PETS
{
    protected override void UseBrick()
    {
        Sound.PlayIfIdle(SFX.pets_brick_click, Transform);
        House.sleeping.SleepOnBed();
    }
}
