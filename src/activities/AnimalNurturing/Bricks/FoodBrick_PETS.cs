namespace Mobbi.AnimalNurturing;

/// <summary>Throws its food into the pet's mouth. Whether that was what it wanted, it says then.</summary>
public sealed class FoodBrick_PETS : HouseBrick
{
    const float jumpHeight = .5f;
    const float duration = 1;
    const float Second = .2f;

    /// <summary>Switched off, and copied for each bite.</summary>
    public SceneObject foodDecal = null!;

    /// <summary>At the pet's mouth, in the colours of the skin and of what is in it.</summary>
    public ParticleSystem foodParticles = null!;

    public (Colour First, Colour Then) colours;

    /// <summary>Heard as it sets out, and as it is eaten.⧉2</summary>
    public string brickSound = "";
    public string eatingSound = "";

    protected override Busy LockedBy => Busy.Eating;

    protected override void Use()
    {
        House.SetBusy(Busy.Eating, true);
        House.lackOfCare.ResetTimer();
        Sound.PlayIfIdle(brickSound, Transform);
        Run(Fly());
    }

    IEnumerator<Wait> Fly()
    {
        var food = foodDecal.Copy(Transform.Parent, Transform.Position + new Vector3(0, 1, -.5f), isActive: true);
        try
        {
            var piece = food.Transform;
            var from = piece.Position;
            yield return Over(duration * .3f, progress =>
                piece.Position = Curves.Throw(from, from + new Vector3(0, jumpHeight, 0), jumpHeight, progress));
            from = piece.Position;
            float size = piece.LocalScale.X;
            yield return Over(duration * .7f, progress =>
            {
                piece.Position = Curves.Throw(from, House.pet.MouthPosition, 1.2f, progress);
                piece.LocalAngles = new(0, 0, 360 * progress);
                piece.LocalScale = new(size * (1 - .55f * progress * progress));
            });
        }
        finally
        {
            food.Destroy();
            if (House.IsAlive()) House.SetBusy(Busy.Eating, false);
        }
        GrantWish();
        Sound.PlayIfIdle(eatingSound);
        foodParticles.Transform.Position = House.pet.MouthPosition;
        Spray(colours.First);
        After(Second, () => Spray(colours.Then));
    }

    void Spray(Colour colour)
    {
        foodParticles.StartColours = [colour];
        foodParticles.Play();
    }
}
