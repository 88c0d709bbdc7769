namespace Mobbi.AnimalNurturing;

/// <summary>Brick that throws the food in its picture into the pet's mouth. The pet's reaction shows whether it wanted that food.</summary>
public sealed class FoodBrick_PETS : HouseBrick
{
    /// <summary>Duration of the food's flight from the brick to the pet's mouth, in seconds.</summary>
    const float duration = 1;

    /// <summary>Duration of the first part of the food's flight, in which it rises from the brick, in seconds.</summary>
    const float LiftSeconds = .3f * duration;

    const float ThrowSeconds = duration - LiftSeconds;
    const float jumpHeight = .5f;

    /// <summary>Delay between the first and the second burst of food crumbs, in seconds.</summary>
    const float SecondBurstDelay = .2f;

    /// <summary>Inactive food prefab, which is instantiated for each throw.</summary>
    public SceneObject foodDecal = null!;

    /// <summary>Particle system for the crumbs at the pet's mouth, in the colours of the food.</summary>
    public ParticleSystem foodParticles = null!;

    /// <summary>Colours of the first and the second burst of food crumbs.</summary>
    public (Colour First, Colour Second) crumbColours;

    /// <summary>Name of the sound that plays when the food is thrown.</summary>
    public string brickSound = "";

    /// <summary>Name of the sound that plays when the pet eats the food.</summary>
    public string eatingSound = "";

    protected override BusyStates BlockingStates => BusyStates.Eating;

    protected override void UseBrick()
    {
        House.SetBusy(BusyStates.Eating, isBusy: true);
        House.lackOfCare.ResetTimer();
        Sound.PlayIfIdle(brickSound, Transform);
        RunCoroutine(FeedPet());
    }

    IEnumerator<Wait> FeedPet()
    {
        var food = CopyAboveBrick(foodDecal);
        try
        {
            yield return LiftFood(food.Transform);
            yield return ThrowIntoMouth(food.Transform);
        }
        finally
        {
            food.Destroy();
            if (House.IsAlive()) House.SetBusy(BusyStates.Eating, isBusy: false);
        }
        Eat();
    }

    void Eat()
    {
        OfferCare();
        Sound.PlayIfIdle(eatingSound);
        foodParticles.Transform.Position = House.pet.MouthPosition;
        SpreadCrumbs(crumbColours.First);
        After(SecondBurstDelay, () => SpreadCrumbs(crumbColours.Second));
    }

    Coroutine LiftFood(Transform food)
    {
        var start = food.Position;
        var end = start + new Vector3(0, jumpHeight, 0);
        return Over(LiftSeconds, progress => food.Position = Curves.GetThrowPosition(start, end, jumpHeight, progress));
    }

    Coroutine ThrowIntoMouth(Transform food)
    {
        const float ThrowHeight = 1.2f, Shrinkage = .55f;
        var start = food.Position;
        float scale = food.LocalScale.X;
        return Over(ThrowSeconds, progress =>
        {
            food.Position = Curves.GetThrowPosition(start, House.pet.MouthPosition, ThrowHeight, progress);
            food.LocalEulerAngles = new(0, 0, 360 * progress);
            food.LocalScale = new(scale * (1 - Shrinkage * progress * progress));
        });
    }

    void SpreadCrumbs(Colour colour)
    {
        foodParticles.StartColourChoices = [colour];
        foodParticles.Play();
    }
}
