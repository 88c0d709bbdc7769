using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension methods that add the equipment for scrubbing a car: a bucket, a brush and soap bubbles.</summary>
static class WashingToolsSetup
{
    public static void AddBucket(this Scene scene, CarWashController controller)
    {
        var bucket = scene.Add(Toy.MopBucket(Palette.Honey), new(4.6f, 0, -1.6f), scale: 1.25f);
        controller.bucket = bucket.Add<CarWashBucket>();
        controller.bucket.tapParticle = AddFoam(bucket, new(0, 1, 0));
    }

    public static void AddBrush(this Scene scene, CarWashController controller)
    {
        var brush = scene.Add(WashingTools.Brush, new(4.6f, 1.75f, -1.7f), yaw: -12);
        var draggable = brush.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, -.6f);
        controller.brush = brush.Add<CarWashBrush>(component =>
        {
            component.draggable = draggable;
            component.floorLevel = .4f;
            component.returnTransform = scene.Add("Tool return point", new(4.6f, 2.8f, -1.7f)).Transform;
            component.sudParticles = Suds.BrushFoam.Instantiate(brush.Transform, new(0, 0, .2f)).Require<ParticleSystem>();
        });
    }

    /// <summary>Adds the soap bubbles that rise from a car while the player scrubs it.</summary>
    public static void AddBubbles(this Scene scene, CarWashController controller)
    {
        controller.bubbleEmitter = scene.Add("Bubbles", new(.7f, 1, -1.4f)).Add<GameObjectParticleBurstEmitter>();
        controller.bubbleEmitter.particlePrefab = SoapBubble.Prefab.Instantiate(isActive: false);
    }

    /// <summary>Adds a particle system for foam that spills out of an object.</summary>
    static ParticleSystem AddFoam(SceneObject parent, Vector3 position)
    {
        var foam = Suds.BrushFoam.Instantiate(parent.Transform, position).Require<ParticleSystem>();
        foam.Shape = EmissionShape.Cone(angle: 30, radius: .4f);
        foam.Speed = (2, 4);
        foam.Gravity = 6;
        foam.Loops = false;
        foam.Duration = .6f;
        foam.Rate = 22;
        return foam;
    }
}
