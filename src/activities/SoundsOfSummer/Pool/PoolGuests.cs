using Mobbi.Effects;

namespace Mobbi.SoundsOfSummer;

/// <summary>Guests of the pool party, who come on-screen at the start.</summary>
sealed class PoolGuests(SubScene scene, SceneController_SUNS controller, Water water, SOSUSUNSSlide slide)
{
    const float OffscreenX = -9;

    /// <summary>Adds the guests to the pool party.</summary>
    public void Build()
    {
        (controller.mirelJrTottle, controller.mirelStartTargetPosition) = AddGuest(Characters.PoolChild, new(-1.1f, 0, 1.6f), scale: 1.05f);
        (controller.mennowTottle, controller.mennowStartTargetPosition) = AddGuest(Characters.Bather, new(-4.55f, 0, -.5f), scale: 1.15f);
        (controller.nivaTottle, controller.nivaStartTargetPosition) = AddGuest(Characters.Niva, new(-.65f, 0, -.9f), scale: 1.15f);
        controller.tottles = [controller.mennowTottle, controller.nivaTottle, controller.mirelJrTottle];
        scene.Add("Step", new(.5f, 0, 4.9f)).AddRenderer(BeachToys.CreateStand(Palette.Blossom, static _ => { }));
        controller.mireljrStartAttachPoint = scene.AddAttachPoint<AttachPoint>("Step attach point", new(.5f, .56f, 4.9f), isSeat: false);
        foreach (var guest in controller.tottles) guest.AddAttachPoints([slide.topAttachpoint, controller.mireljrStartAttachPoint]);
    }

    /// <summary>Adds a guest of the pool party, who waits off-screen until the start.</summary>
    /// <param name="position">Position that the guest walks to at the start.</param>
    (Tottle_SUNS Guest, Transform Place) AddGuest(Appearance appearance, Vector3 position, float scale)
    {
        var place = scene.AddMarker($"{appearance.Name} position", position);
        var ripples = scene.Add($"{appearance.Name} ripples").Add<WaterRipples>();
        var person = scene.Add(Toy.Person(appearance), position with { X = OffscreenX - position.X }, yaw: 90, scale);
        person.Require<Animator>().Controller = PoolAnimators.Guest;
        ripples.waterRipple = scene.Add(ParticleEffect.Ripples, parent: ripples.Transform).Require<ParticleSystem>();
        ripples.target = person.Transform;
        ripples.waterLevel = PoolWater.WaterLevel + .02f;
        person.Add<SoundsOfSummerSwimmingBehavior>(swimming =>
        {
            swimming.waterLevel = PoolWater.WaterLevel;
            swimming.water = water;
            swimming.waterRipple = ripples;
            swimming.waterMinMax = new(PoolWater.PoolLeft + .3f, 12);
        });
        return (person.AddFigure<Tottle_SUNS>(guest => guest.Slide = slide), place);
    }
}
