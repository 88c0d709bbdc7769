using Mobbi.Effects;

namespace Mobbi.SoundsOfSummer;

/// <summary>Palm tree with a pineapple that can fall, and the rubber ring in the pool that the pineapple can float on.</summary>
sealed class PalmWithPineapple(SubScene scene)
{
    /// <summary>Adds the palm tree, the pineapple and the rubber ring to the pool party.</summary>
    public void Build()
    {
        var landing = scene.AddAttachPoint<AttachPoint>("Palm attach point", new(-.45f, 0, 2.6f), isSeat: false);
        var palm = scene.Add(Toy.Palm(), new(.2f, 0, 6.3f), scale: 1.45f);
        var pineapple = scene.Add(Toy.Pineapple(), new(.5f, 3.15f, 5.7f), scale: 2.3f).Add<Pineapple_SUNS>(fruit =>
        {
            fruit.landing = landing;
            fruit.draggingPlane = landing.Transform.Position;
        });
        var ring = AddRubberRing();
        pineapple.AddAttachPoints(
        [
            landing,
            scene.AddAttachPoint<AttachPoint>("Swim ring attach point", new(0, .12f, 0), isSeat: false, parent: ring.Transform),
            scene.AddAttachPoint<AttachPoint>("Cooler attach point", new(-5.6f, 1.01f, 1.6f), isSeat: false),
        ]);
        palm.AddTappableEffect<TreeShake_SUNS>(SFX.sosu_tree_palm_rustle_tap, new(.8f, 5, -.6f), BurstEffects.Leaves).pineapple = pineapple;
    }

    SceneObject AddRubberRing()
    {
        Vector3 ringPosition = new(4.1f, 0, .9f);
        var ring = scene.Add("Swell", ringPosition with { Y = -.42f }).AddChild("Ring", new(0, .4f, 0));
        scene.Add(Toy.RubberRing(Palette.Poppy, Palette.Milk), scale: 1.5f, parent: ring.Transform).DisableColliders();
        ring.Add<RubberRing_SUNS>();
        var ripples = scene.Add("Rings", ringPosition with { Y = PoolWater.WaterLevel + .02f }).Add<WaterCircleRipple>();
        ripples.ripples = [AddRipple(), AddRipple(), AddRipple()];
        return ring;

        SpriteRenderer AddRipple() =>
            ripples.Object.AddChild("Ring", default, new(90, 0, 0)).AddRenderer(ParticleArt.Ring, new Vector2(3.4f), order: 1);
    }
}
