using Toybox.Toys.Effects;

namespace Mobbi.AtTheVet;

/// <summary>Builds the props that calm pets: a cradle, a shower and a box of treats.</summary>
sealed class CalmingProps(SubScene scene)
{
    static readonly ParticleEffect warmWater = new("Warm water", static water =>
    {
        ParticleEffect.Fountain.Configure(water);
        water.Prewarms = false;
        water.PlaysOnStart = false;
        water.Rate = 110;
        water.Shape = EmissionShape.Cone(angle: 12, radius: .75f);
        water.Speed = (.2f, .6f);
        water.Lifetime = .75f;
        water.Gravity = 18;
        water.Size = (.1f, .17f);
    });

    public BedProp_CALM AddBed()
    {
        Vector3 position = new(-6, 0, 1.7f);
        var cradle = scene.Add("Cradle", position);
        var model = scene.Add(Toy.Cradle(new(0xFFB4D0), new(0xE9C9A0)), yaw: 90, scale: 1.25f, parent: cradle.Transform);
        // The toy's own animation is not needed, because the prop rocks the cradle.
        model.Get<Animator>()?.Remove();
        var bed = cradle.WithBoxCollider(new(4.2f, 2.4f, 2.6f), new(0, 1.2f, 0)).Add<BedProp_CALM>();
        bed.cradleTransform = cradle.Transform;
        bed.bedAttachPoint = scene.AddAttachPoint<AttachPoint>("Cradle attach point", position + new Vector3(0, 1.1f, 0), yaw: 160,
            isSeat: false);
        bed.bedAttachPoint.Transform.Parent = cradle.Transform;
        return bed;
    }

    public ShowerProp_CALM AddShower()
    {
        Vector3 position = new(6.2f, 0, 1.1f);
        var tub = scene.Add(CalmToys.Shower, position, name: "Shower").WithBoxCollider(new(4, 6.2f, 3), new(0, 3.1f, 0));
        var brush = scene.Add(Toy.PetBrush(Palette.Lagoon), position + new Vector3(-2.2f, 0, -1.3f), yaw: 160, scale: 1.4f, name: "Brush");
        return tub.Add<ShowerProp_CALM>(shower =>
        {
            shower.showerAttachPoint =
                scene.AddAttachPoint<AttachPoint>("Shower attach point", position + new Vector3(-.1f, .3f, -.1f), isSeat: false);
            shower.water = scene.Add(warmWater, position + new Vector3(0, 5.5f, 0)).Require<ParticleSystem>();
            shower.water.PlaysOnStart = false;
            shower.brush = brush.Transform;
            shower.brushRestingPoint = scene.AddMarker("Brush place", brush.Transform.Position);
            shower.brushBubbles = Suds.BrushFoam.Instantiate(brush.Transform).Require<ParticleSystem>();
            shower.brushBubbles.PlaysOnStart = false;
        });
    }

    public TreatsProp_CALM AddTreats()
    {
        var box = scene.Add(TreatsBox.Toy, new(-3.35f, 0, -.1f), yaw: 8, scale: .85f, name: "Treats")
            .WithBoxCollider(new(2.4f, 2.2f, 1.8f), new(0, 1, 0));
        return box.Add<TreatsProp_CALM>(treats => treats.decalPrefab = SubScene.MakeTemplate(scene.Add(Toy.Bone(), scale: .9f)));
    }
}
