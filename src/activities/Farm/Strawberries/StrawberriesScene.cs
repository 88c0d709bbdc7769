using static Mobbi.Farm.ScrumptiousStrawberriesController;
using static Mobbi.Farm.StrawberryCustomer;

namespace Mobbi.Farm;

/// <summary>
/// Farm sub-scene of the strawberry patch at noon, with three plants in the foreground, and the hut where customers are served on the
/// right.
/// </summary>
sealed class StrawberriesScene : SubScene
{
    // Z coordinate of the strawberry plants.
    internal const float PlantRowZ = -1;
    // Z coordinate of the plane in front of the plants in which the watering can and the strawberries are dragged.
    internal const float DragPlaneZ = -1.7f;

    static readonly CameraPose plantsPose = new(new(-1.6f, 2.7f, -10), new(-1.6f, 1.75f, PlantRowZ));
    static readonly CameraPose hutPose = new(new(.1f, 3.2f, -12.6f), new(.1f, 2.3f, 0));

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
        controller.strawberryPlants = [this.AddPlant(x: -4.1f), this.AddPlant(x: -2.2f), this.AddPlant(x: -.3f)];
        controller.wateringCan = this.AddWateringCan(controller.strawberryPlants);
        controller.plates = this.AddPlates();
        AddHut();
        controller.thoughtBubble = this.AddOrderBubble();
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

    void AddHut()
    {
        using var ground = WithOrigin(new(4.3f, 0, 2));
        Add(StrawberryHut.Toy).AddTapResponse(sound: "sfx_wood_knock");
        // The attendant stands on the far side, where neither the arrow button nor the plate and the order cover her.
        controller.attendant = AddRoundPerson<StrawberryHutAttendant>(Characters.Grandmother, new(.9f, .8f, .4f), yaw: 205, scale: 1.2f);
        // The waves of the attendant and the customers have their own voice clips.
        controller.attendant.hiClip = null;
        controller.customerIdlePosition = AddMarker("Customer position", new(-.2f, 0, -3));
        controller.customerOffScreenPosition = AddMarker("Customer exit");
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
        customer.heldItemPosition = toy.Require(HoldSockets.BothHands).AddChild("Plate hold point", new(0, 0, .6f)).Transform;
        customer.thoughtBubblePosition = toy.AddChildAboveHead("Thoughts", clearance: -.5f).Transform;
    });
}
