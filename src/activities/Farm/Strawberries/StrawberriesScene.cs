using Toybox.Toys.Thoughts;
using static Mobbi.Farm.ScrumptiousStrawberriesController;
using static Mobbi.Farm.StrawberryCustomer;

namespace Mobbi.Farm;

/// <summary>
/// Farm scene with the strawberry patch at noon. Three plants are in the foreground, and the hut with its customers is to the right.
/// </summary>
sealed class StrawberriesScene : SubScene
{
    // Z coordinate of the strawberry plants.
    const float PlantRowZ = -1;

    // Z coordinate of the plane in front of the plants in which the watering can and the strawberries are dragged.
    const float DragPlaneZ = -1.7f;

    static readonly CameraPose plantsPose = new(new(-1.6f, 2.7f, -10), new(-1.6f, 1.75f, PlantRowZ));
    static readonly CameraPose hutPose = new(new(.1f, 3.2f, -12.6f), new(.1f, 2.3f, 0));

    static readonly Vector3[] stems = [new(-.5f, .62f, -.4f), new(.5f, .66f, -.4f), new(-.38f, 1.42f, -.25f), new(.4f, 1.46f, -.25f)];

    ScrumptiousStrawberriesController controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(plantsPose);
        var lawn = Pattern.Strewn(new(0x78BC48), new(0xA8DC68));
        this.AddLand(new(lawn, Skyline.Hills() with { Height = .6f }), LightingPresets.Noon);
        SetSoundscape("harvest", ambience: "farm");
        AddScenery();

        controller = AddController<ScrumptiousStrawberriesController>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds<AudioId>();
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds<AudioId>();
        controller.cameraGrowingPosition = plantsPose;
        controller.cameraCustomerPosition = hutPose;
        controller.strawberryPlants = [AddPlant(x: -4.1f), AddPlant(x: -2.2f), AddPlant(x: -.3f)];
        AddCan();
        AddPlates();
        AddHut();
        AddThought();
    }

    void AddScenery()
    {
        Add(StrawberryBed.Toy, new(-2.2f, 0, PlantRowZ));
        Add(Scarecrow.Toy, new(-1.25f, 0, 2.2f), yaw: -8).AddTapResponse(sound: "sfx_hay_rustle");
        Add(Toy.Animal("robin"), new(-.5f, 2.55f, 2.1f), yaw: 195, scale: 1.25f).AddTapResponse(sound: "robin");
        Add(Toy.Cloud(kind: 0), new(-6, 3.4f, 15), scale: 1.1f).AddTapResponse(sound: "sfx_cloud_puff");
        Add(Toy.Cloud(kind: 1), new(3.4f, 5.2f, 15), scale: 1.1f).AddTapResponse(sound: "sfx_cloud_puff");
        this.AddFence(new(-12, 0, 3.2f), sectionCount: 7, Palette.Milk);
        Scatter(Toy.Sunflower(height: 4.5f), sound: "sfx_flower", scale: 1, (-5.9f, 2.4f), (-5, 2.7f));
        Scatter(Toy.Bush(), sound: "sfx_leaves_rustle", scale: 1.1f, (-4, 4.4f), (0, 4.6f), (7.6f, 3));
        Add(Toy.Animal("snail"), new(-3.2f, 0, -2.75f), yaw: 110).AddTapResponse(sound: "snail");
    }

    StrawberryPlant AddPlant(float x)
    {
        var foot = Add("Plant", new(x, 0, PlantRowZ));
        Add(StrawberryToys.Mound, foot.Transform.Position);
        var plant = foot.Add<StrawberryPlant>();
        plant.animator = Add(StrawberryPlantToy.Toy, parent: foot.Transform).Require<Animator>();
        var stars = Add(ParticleEffect.Stars, new(0, 1.2f, -.5f), scale: 1.5f, parent: foot.Transform);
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
        draggable.draggingPlane = new(0, 0, DragPlaneZ);
        draggable.OnTap += berry.HandleTap;
        draggable.OnDragBegin += berry.HandleDragBegin;
        draggable.OnDragUpdate += berry.HandleDragUpdate;
        draggable.OnDragEnd += berry.HandleDragEnd;
        return berry;
    }

    void AddCan()
    {
        var toy = Add(StrawberryToys.Can, new(1.5f, 0, DragPlaneZ), scale: 1.8f);
        toy.Add<ItemDisappear>();
        var draggable = toy.Add<DraggableItem>();
        var can = toy.Add<WateringCan>();
        controller.wateringCan = can;
        can.strawberryPlants = controller.strawberryPlants;
        can.wateringReferencePoint = toy.AddChild("Spout", new(-1.3f, .6f, 0)).Transform;
        can.waterParticles = Add(StrawberryToys.WateringEffect, parent: toy.Require("Rose").Transform).Require<ParticleSystem>();

        draggable.draggingPlane = new(0, 0, DragPlaneZ);
        // Without the drag offset, the spout is always above the plant next to the pointer, wherever the player holds the can.
        draggable.applyDragOffset = false;
        draggable.OnTap += can.HandleTap;
        draggable.OnDragBegin += can.HandleDragBegin;
        draggable.OnDragUpdate += can.HandleDragUpdate;
        draggable.OnDragEnd += can.HandleDragEnd;
    }

    void AddPlates()
    {
        var plates = Add<PlatesController>();
        controller.plates = plates;
        AddPlayerPlate(plates);

        var customerPlate = Add(Toy.Plate(Palette.Milk, Palette.Sky), scale: 1.5f);
        customerPlate.Require<Collider>().IsEnabled = false;
        plates.plate3D = customerPlate.Transform;
        plates.lookReferencePoint = AddMarker("Where plates come from", new(2.5f, 4.5f, -2));
        var juice = SplashEffect.CreatePrefab(Palette.Poppy, Palette.Blossom, size: .35f);
        plates.particles = Add(juice, plates.plate2D.Position.Add(z: -.4f)).Require<ParticleSystem>();
        plates.particles.SpeedFactor = 4;
    }

    void AddPlayerPlate(PlatesController plates)
    {
        var plate = Add("Child's plate", new(1.75f, 1.05f, DragPlaneZ));
        plate.Add<ModelRenderer>().Model = StrawberryToys.PlayerPlate;
        plate.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, 0, .9f);
            box.Size = new(4.4f, 4.4f, .2f);
        });
        plate.Add<PointerRelay>().Down = _ => plates.HandlePlateTap();
        plates.plate2D = plate.Transform;
        plates.platePositions = [.. Angle.Directions(5).Select(direction => plate.AddChild("Spot", new(direction * 1.3f, 0)).Transform)];
    }

    void AddHut()
    {
        using var ground = WithOrigin(new(4.3f, 0, 2));
        Add(StrawberryHut.Toy).AddTapResponse(sound: "sfx_wood_knock");
        // The attendant stands on the far side, where neither the arrow button nor the plate and the order cover her.
        controller.attendant = AddRoundPerson<StrawberryHutAttendant>(Characters.Grandmother, new(.9f, .8f, .4f), yaw: 205, scale: 1.2f);
        // The waves of the attendant and the customers have their own voice clips.
        controller.attendant.hiClip = null;
        controller.customerIdlePosition = AddMarker("Customer's place", new(-.2f, 0, -3));
        controller.customerOffScreenPosition = AddMarker("Customer's way out");
        controller.customerChoices =
        [
            CreateCustomer(Characters.Mei, CustomerType.Kid),
            CreateCustomer(Characters.Ravi, CustomerType.Kid),
            CreateCustomer(Characters.Singh, CustomerType.Male),
            CreateCustomer(Characters.Layla, CustomerType.Female),
        ];
    }

    static InteractiveToy CreateCustomer(Appearance appearance, CustomerType voice) => new(appearance.Name, toy =>
    {
        Toy.RoundPerson(appearance).Build(toy);
        toy.Transform.LocalScale = new(1.35f);
        var crumbs = toy.AddChildAtMouth("Crumbs").AddCrumbs(Palette.Poppy, Palette.Blossom);
        toy.Require<Animator>().Controller = StrawberryAnimators.Customer;
        var customer = toy.AddCharacter<StrawberryCustomer>();
        customer.customerType = voice;
        customer.hiClip = null;
        customer.eatingParticle = crumbs;
        customer.heldItemPosition = toy.Require(HoldSockets.BothHands).AddChild("Plate's place", new(0, 0, .45f)).Transform;
        customer.thoughtBubblePosition = toy.AddChildAboveHead("Thoughts", clearance: -.5f).Transform;
    });

    void AddThought()
    {
        var bubble = Add("Order", scale: .62f).AddThoughtBubble<CharacterThoughtBubble>(width: 5.2f, cloudOffset: new(-3.8f, 2.6f));
        controller.thoughtBubble = bubble;
        bubble.puffInterval = .3f;
        bubble.growSeconds = .3f;
        bubble.cloudSound = FarmSounds.Book[nameof(AudioId.pop_01)];
        bubble.puffSound = bubble.cloudSound;
        bubble.strawberryOrders =
            [.. Enumerable.Range(0, 5).Select(_ => bubble.Content.Object.AddChild("Ordered", new(0, 0, -.7f)).Transform)];
        foreach (var picture in bubble.strawberryOrders)
        {
            var renderer = picture.Object.AddChild("Berry", scale: .55f).Add<ModelRenderer>();
            renderer.Model = StrawberryToys.StrawberryStages[0];
            renderer.Role = RenderRole.Backdrop;
        }
    }
}
