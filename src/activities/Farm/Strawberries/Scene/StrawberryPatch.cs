namespace Mobbi.Farm;

/// <summary>Extension methods that add the strawberry plants with their berries, and the watering can.</summary>
static class StrawberryPatch
{
    static readonly Vector3[] stems = [new(-.5f, .62f, -.4f), new(.5f, .66f, -.4f), new(-.38f, 1.42f, -.25f), new(.4f, 1.46f, -.25f)];

    /// <summary>Adds a plant with four strawberries at an x coordinate.</summary>
    public static StrawberryPlant AddPlant(this SubScene scene, float x)
    {
        var foot = scene.Add("Plant", new(x, 0, StrawberriesScene.PlantRowZ));
        scene.Add(StrawberryToys.Mound, foot.Transform.Position);
        var plant = foot.Add<StrawberryPlant>();
        plant.animator = scene.Add(StrawberryPlantToy.Toy, parent: foot.Transform).Require<Animator>();
        var stars = scene.Add(ParticleEffect.Stars, new(0, 1.2f, -.5f), scale: 1.5f, parent: foot.Transform);
        plant.celebrationParticles = stars.Require<ParticleSystem>();
        plant.wateringSpot = foot.AddChild("Watering spot", new(1.55f, 2.1f, -.1f)).Transform;
        plant.myCollider = foot.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, .95f, .3f);
            box.Size = new(1.8f, 1.9f, .3f);
        });
        plant.attachedStrawberrys = [.. stems.Select(position => AddBerry(plant, foot.AddChild("Stem", position, scale: .1f)))];
        return plant;
    }

    static AttachedStrawberry AddBerry(StrawberryPlant plant, SceneObject stem)
    {
        var sceneObject = stem.AddChild("Strawberry");
        sceneObject.Add<SphereCollider>().Radius = StrawberryToys.BerryHeight * .6f;
        var berry = sceneObject.Add<AttachedStrawberry>();
        berry.Stem = stem.Transform;
        berry.parentPlant = plant;
        berry.floorLevel = .3f;
        berry.flower = StrawberryToys.Flower;
        berry.strawberry = StrawberryToys.StrawberryStages[0];
        berry.eatenStages = StrawberryToys.StrawberryStages[1..];
        berry.strawberryBud = sceneObject.Add<ModelRenderer>();

        var draggable = sceneObject.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, StrawberriesScene.DragPlaneZ);
        draggable.OnTap += berry.HandleTap;
        draggable.OnDragBegin += berry.HandleDragBegin;
        draggable.OnDragUpdate += berry.HandleDragUpdate;
        draggable.OnDragEnd += berry.HandleDragEnd;
        return berry;
    }

    /// <summary>Adds the watering can for the strawberry plants.</summary>
    public static WateringCan AddWateringCan(this SubScene scene, StrawberryPlant[] plants)
    {
        var toy = scene.Add(StrawberryToys.Can, new(1.5f, 0, StrawberriesScene.DragPlaneZ), scale: 1.8f);
        toy.Add<ItemDisappear>();
        var draggable = toy.Add<DraggableItem>();
        var can = toy.Add<WateringCan>();
        can.strawberryPlants = plants;
        can.wateringReferencePoint = toy.AddChild("Spout", new(-1.3f, .6f, 0)).Transform;
        can.waterParticles = scene.Add(StrawberryToys.WateringEffect, parent: toy.Require("Rose").Transform).Require<ParticleSystem>();

        draggable.draggingPlane = new(0, 0, StrawberriesScene.DragPlaneZ);
        // Without the drag offset, the spout is always above the plant next to the pointer, wherever the player holds the can.
        draggable.applyDragOffset = false;
        draggable.OnTap += can.HandleTap;
        draggable.OnDragBegin += can.HandleDragBegin;
        draggable.OnDragUpdate += can.HandleDragUpdate;
        draggable.OnDragEnd += can.HandleDragEnd;
        return can;
    }
}
