namespace Mobbi.AnimalNurturing;

/// <summary>Adds the picture bricks for brushing the pet's teeth, showering it and bathing it.</summary>
sealed class BathroomBricks(SubScene scene, RoomBuilder builder)
{
    /// <summary>Adds the brick for brushing the pet's teeth.</summary>
    public ToothbrushBrick_PETS AddToothbrushBrick(Transform room)
    {
        var brick = builder.AddWishBrick<ToothbrushBrick_PETS>(slot: 1, Wish.ToothBrush);
        brick.toothBrush = AddToothbrush();
        brick.bubbles = scene.AddBurst(ParticleEffect.Bubbles, default, room, scale: .6f);
        return brick;
    }

    /// <summary>Adds the inactive toothbrush prefab. Its origin is at the bristles, so that they touch the teeth.</summary>
    SceneObject AddToothbrush()
    {
        // Distance from the end of the handle to the bristles, as a fraction of the toothbrush's length.
        const float Size = 2.2f, GripFraction = .88f;
        var brush = scene.Add("Toothbrush", default, new(0, 0, 74));
        var model = scene.Add(WishPictures.GetToy(Wish.ToothBrush), scale: Size, parent: brush.Transform).DisableColliders();
        float height = model.Require<ModelRenderer>().Model![DetailLevel.Middle].Bounds.Max.Y;
        model.Transform.LocalPosition = new(0, -GripFraction * Size * height, 0);
        return SubScene.MakeTemplate(brush);
    }

    /// <summary>Adds the brick for showering the pet.</summary>
    public ShowerBrick_PETS AddShowerBrick(Transform room)
    {
        var shower = builder.AddWishBrick<ShowerBrick_PETS>(slot: 2, Wish.Shower);
        var nozzlePosition = Bathroom.TubPosition + new Vector3(0, BathroomToys.ShowerHeight, 0);
        shower.startStream = scene.Add("Nozzle", nozzlePosition, new(90, 0, 0)).Transform;
        shower.drops = scene.AddBurst(ParticleEffect.Rain, nozzlePosition, room);
        shower.drops.Transform.LocalEulerAngles = new(90, 0, 0);
        shower.drops.Shape = EmissionShape.Cone(angle: 60, radius: .6f);
        shower.drops.Speed = (2, 3);
        shower.drops.Lifetime = .75f;
        shower.drops.Rate = 90;
        shower.drops.Size = (.2f, .34f);
        shower.waterStream = AddWaterStream();
        return shower;
    }

    WaterStream AddWaterStream()
    {
        var water = scene.Add("Water");
        water.Add<LineRenderer>(static line =>
        {
            line.Width = .3f;
            line.EndWidth = .55f;
            line.Colour = new(.6f, .88f, 1, Alpha: .8f);
            line.IsTube = true;
        });
        return water.Add<WaterStream>(static stream =>
        {
            stream.flowSpeed = 2;
            stream.maxLifeTime = .2f;
            // Collisions are disabled, because the pet's touch area extends up to the shower head and would stop the water there.
            stream.waterCollisionMask = 0;
        });
    }

    /// <summary>Adds the brick for bathing the pet in foam.</summary>
    public SoapBrick_PETS AddSoapBrick(Transform room)
    {
        var soap = builder.AddWishBrick<SoapBrick_PETS>(slot: 3, Wish.Soap);
        soap.bubbles = scene.AddBurst(Suds.ClingingFoam, Bathroom.TubPosition + new Vector3(0, 1.7f, 0), room);
        soap.bubbles.Shape = EmissionShape.Box(new(3, 1.4f, 2));
        var emitter = scene.Add("Bubbles", Bathroom.TubPosition + new Vector3(0, 1.6f, -1.4f)).Add<PoppableBubbleEmitter_PETS>();
        soap.poppableBubbleEmitter = emitter;
        emitter.poppableBubblePrefab = scene.MakeTemplate("Bubble").AddPoppableBubble<PoppableBubble_PETS>(width: 6);
        emitter.poppableBubblePrefab.emissionRange = 1.6f;
        return soap;
    }
}
