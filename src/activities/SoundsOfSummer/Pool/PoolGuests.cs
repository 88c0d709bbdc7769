using Mobbi.Effects;

namespace Mobbi.SoundsOfSummer;

/// <summary>Guests of the pool party, who come on-screen at the start.</summary>
sealed class PoolGuests(SubScene scene, SceneController_SUNS controller, Water water, SOSUSUNSSlide slide)
{
    /// <summary>Adds the guests to the pool party.</summary>
    public void Build()
    {
        // The guests walk one behind the other, and pass each other and the cooler at a distance.
        (controller.mirelJrTottle, controller.mirelStartTargetPosition) =
            AddGuest(Characters.PoolChild, startX: -10.2f, new(-1.6f, 0, .6f), scale: 1.05f);
        (controller.mennowTottle, controller.mennowStartTargetPosition) =
            AddGuest(Characters.Bather, startX: -10.1f, new(-4.15f, 0, -.4f), scale: 1.15f);
        (controller.nivaTottle, controller.nivaStartTargetPosition) =
            AddGuest(Characters.Niva, startX: -9, new(-1.05f, 0, -1.3f), scale: 1.15f);
        controller.tottles = [controller.mennowTottle, controller.nivaTottle, controller.mirelJrTottle];
        scene.Add("Step", new(.5f, 0, 4.9f)).AddRenderer(BeachToys.CreateStand(Palette.Blossom, static _ => { }));
        controller.mireljrStartAttachPoint = scene.AddAttachPoint<AttachPoint>("Step attach point", new(.5f, .56f, 4.9f), isSeat: false);
        foreach (var guest in controller.tottles) guest.AddAttachPoints([slide.topAttachpoint, controller.mireljrStartAttachPoint]);
    }

    /// <summary>Adds a guest of the pool party, who waits off-screen until the start.</summary>
    /// <param name="startX">X coordinate at which the guest waits, off-screen even in wide windows.</param>
    /// <param name="position">Position that the guest walks to at the start.</param>
    (Tottle_SUNS Guest, Transform Place) AddGuest(Appearance appearance, float startX, Vector3 position, float scale)
    {
        var place = scene.AddMarker($"{appearance.Name} position", position);
        var ripples = scene.Add($"{appearance.Name} ripples").Add<WaterRipples>();
        var person = scene.Add(Toy.Person(appearance), position with { X = startX }, yaw: 90, scale);
        person.Require<Animator>().Controller = PoolAnimators.Guest;
        ripples.waterRipple = scene.Add(ParticleEffect.Ripples, parent: ripples.Transform).Require<ParticleSystem>();
        ripples.target = person.Transform;
        ripples.waterLevel = PoolWater.WaterLevel + .02f;
        person.Add<SoundsOfSummerSwimmingBehavior>(swimming =>
        {
            swimming.waterLevel = PoolWater.WaterLevel;
            swimming.water = water;
            swimming.waterRipple = ripples;
            swimming.waterMinMax = new(PoolWater.PoolLeft + .1f, 12);
        });
        return (person.AddFigure<Tottle_SUNS>(guest => guest.Slide = slide), place);
    }
}
