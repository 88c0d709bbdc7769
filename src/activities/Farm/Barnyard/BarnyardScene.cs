using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Mobbi.Farm.GM_Controller;

namespace Mobbi.Farm;

/// <summary>Scene of the barnyard at sunrise. The barn faces the camera, and the tractor passes in front of it from the left.</summary>
sealed class BarnyardScene : SubScene
{
    // Z coordinate of the plane in which the player drags characters and food, in front of the tractor lane.
    const float DragPlaneZ = -1.5f;

    // Collision radius of a walking character, in units. Small enough for a child to get through a crowd of animals.
    const float WalkerRadius = .1f;

    // Depth of an animal's stall behind its door, in units. Large enough to hide the longest animal when the door is closed.
    const float StallDepth = 2.8f;

    GM_Controller controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.6f, -14), new(0, 2.35f, 1));
        ViewSettings.overrideFOV = 27;
        var straw = Pattern.Strewn(new(0xDCB070), new(0xFFE490));
        this.AddLand(new(straw, Skyline.Hills(new(0xB8C870), new(0xB890B8)) with { Height = .7f }) { BackZ = 20 }, LightingPresets.Dawn);
        SetSoundscape("farm", ambience: "farm");
        AddScenery();

        // The area at the front is wide enough for two children to pass each other beside the tractor.
        Add<WalkArea>().Outline = [new(-12, -4), new(12, -4), new(12, 2.2f), new(-12, 2.2f)];

        controller = AddController<GM_Controller>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds(AudioId.Effects)
            .MapLoop(AudioId.Tractor_EngineRunning).Map(AudioId.DoorKnock, sound: "knock");
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds(AudioId.Voices)
            .WithIds("cow", "calf", "piglet", "lamb", "hen", "rooster");
        var invitations = Add<GM_Invitations>();
        controller.InvitedToPlay += invitations.InviteToPlay;
        controller.InvitedToFeed += invitations.InviteToFeed;

        AddTractor();
        AddBarn(new(1.1f, 0, 2.6f));
        AddPeople();
        AddFeeding();
        AddThoughtBubble();
    }

    void AddScenery()
    {
        this.AddFence(new(-12.9f, 0, 5), sectionCount: 4, Palette.Milk);
        this.AddFence(new(5.7f, 0, 5), sectionCount: 3, Palette.Milk);
        Scatter(Toy.AppleTree(), sound: "sfx_leaves_rustle", scale: 1.9f, (8.4f, 7));
        Scatter(Toy.Sunflower(), sound: "sfx_flower", scale: .8f, (6.3f, 2.4f), (7, 3));

        var tower = new Toy { Name = "Mill", Model = Model.Create(mesh => mesh.AddMillTower(Palette.Milk, Palette.Poppy)) };
        var sails = new Toy { Name = "Sails", Model = Model.Create(mesh => mesh.AddMillSails(Palette.Straw)) };
        var mill = Add(tower, new(-6.6f, 0, 9), scale: 1.6f);
        var spinning = mill.Add<BasicSpinning>();
        spinning.rotatingObject = Add(sails, new(0, 3.5f, -1.25f), parent: mill.Transform).Transform;
        spinning.rotationSpeed = -24;
        mill.AddTapResponse(sound: "sfx_turbine_spin");

        // The gate opens away from the barn, which would otherwise hide it.
        var gate = Add("Gate", new(-4.95f, 0, 4.9f)).Add<Hinge>();
        gate.openRotation = 120;
        gate.hinged = gate.Object.AddChild("Leaf").Add<Hinged>();
        Add(Toy.Fence(Palette.Sky), new(.7f, 0, 0), scale: .7f, parent: gate.hinged.Transform);
        gate.hinged.OnTap += () => Sound.Play("sfx_gate_open", gate.Transform);
    }

    void AddTractor()
    {
        var loader = FarmToys.CreateLoader(Palette.Ocean.Mix(Palette.Sky, .4f), Palette.Carrot, BarnyardAnimators.Tractor);
        var toy = Add(loader, new(-14, 0, 0), yaw: 90, scale: 1.2f);
        toy.Add<Obstacle>().Size = new(3, 5);
        var tractor = toy.Add<FarmTractor>();
        controller.tractor = tractor;
        tractor.animator = toy.Require<Animator>();
        tractor.AnimEventHandler = toy.Add<FarmTractorAnimEvents>();
        tractor.offStageLeftMark = AddMarker("Off left", toy.Transform.Position);
        tractor.offStageRightMark = AddMarker("Off right", new(12.5f, 0, 0));
        tractor.unloadMark = AddMarker("Unloading", new(-4.3f, 0, 0));
        tractor.jumpInMark = toy.AddChild("Step", new(2.6f, 0, -1)).Transform;
        tractor.bucketPegs = [toy.Require(FarmToys.Cargo).Add<BaseSnapPeg>()];
        tractor.driverPeg = toy.Require("Seat").AddChild("Driver's peg", angles: new(0, 35, 0)).Add<BaseSnapPeg>();
        tractor.driverPeg.IsSitPegForHuman = true;
        tractor.driverPeg.IsMountPegForHuman = true;
        tractor.exhaust = Add(ParticleEffect.Smoke, new(.5f, 3.5f, 1.9f), parent: toy.Transform).Require<ParticleSystem>();
        tractor.exhaust.PlaysOnStart = false;
    }

    void AddBarn(Vector3 position)
    {
        var toy = Add(BarnModel.Toy, position);
        var barn = toy.Add<GM_Barn>();
        controller.barn = barn;
        barn.doorMain = AddDoor(BarnModel.MainDoorway);
        barn.doorStallL = AddDoor(BarnModel.LeftStallDoorway);
        barn.doorStallR = AddDoor(BarnModel.RightStallDoorway);
        barn.doorLoft = AddDoor(BarnModel.LoftDoorway);
        barn.pegMainL = AddStall(barn.doorMain, -1.4f);
        barn.pegMainR = AddStall(barn.doorMain, 1.6f);
        barn.pegStallL = AddStall(barn.doorStallL, BarnModel.LeftStallDoorway.X);
        barn.pegStallR = AddStall(barn.doorStallR, BarnModel.RightStallDoorway.X + .3f);
        AddAnimals(toy);

        var light = Add<Glow>(position.Add(y: 1.8f, z: -.8f), name: "Light in the doorway");
        light.Radius = 0;
        light.Range = 7;
        light.Intensity = .8f;
    }

    Flap AddDoor(Doorway doorway)
    {
        var toy = Add(BarnDoor.Create(doorway), new(doorway.X, doorway.SillHeight, -.35f), parent: controller.barn.Transform);
        foreach (var leaf in doorway.Leaves)
        {
            var grip = toy.GetJoint(leaf).Object.AddChild("Grip").Add<BoxCollider>();
            grip.Size = new(doorway.LeafWidth, doorway.Height, .5f);
            grip.Centre = new((leaf == Joint.DoorLeft ? 1 : -1) * doorway.LeafWidth / 2, doorway.Height / 2, 0);
            grip.IsTrigger = true;
            // Obstacle that makes walking characters avoid the open door.
            if (doorway.SillHeight == 0)
                grip.Object.AddChild("Way barred", grip.Centre.With(y: 0)).Add<Obstacle>().Size = new(doorway.LeafWidth, .2f);
        }

        toy.Add<FarmAnimEvents>();
        var door = toy.Add<Flap>();
        door.animator = toy.Require<Animator>();
        door.OnTap += controller.barn.TapDoor;
        return door;
    }

    HopPeg AddStall(Flap door, float x)
    {
        var stall = controller.barn.Object.AddChild("Stall", new(x, .1f, StallDepth), new(0, x < 0 ? 172 : 192, 0));
        var peg = LinkToDoor(door, stall.Add<HopPeg>());
        peg.launchMark = AddMarker("Threshold", peg.Transform.Position with { Y = 0, Z = 1.7f });
        return peg;
    }

    // Makes a peg available only while a barn door is open, so that the player cannot drop anything through the closed door.
    static T LinkToDoor<T>(Flap door, T peg) where T : BaseSnapPeg
    {
        peg.SetAvailable(false);
        door.OnOpen += _ => peg.SetAvailable(true);
        door.OnClose += _ => peg.SetAvailable(false);
        return peg;
    }

    void AddAnimals(SceneObject house)
    {
        var barn = controller.barn;
        var onBale = AddHayBale();
        BaseSnapPeg leftRoof = AddPerch(-6.6f, 5.3f, .3f, yaw: 125);
        BaseSnapPeg rightRoof = AddPerch(6.6f, 5.3f, .3f, yaw: 235);
        BaseSnapPeg[] roosts = [AddRoost(-2), AddRoost(0), AddRoost(2)];
        BaseSnapPeg[] stalls = [barn.pegMainL, barn.pegMainR, barn.pegStallL, barn.pegStallR];
        BaseSnapPeg[] allPegs = [.. stalls, onBale, leftRoof, rightRoof, .. roosts, controller.tractor.driverPeg];

        controller.cow = AddWalker("cow", scale: 1.8f, barn.pegMainL, outside: new(.5f, 0, .8f));
        controller.calf = AddWalker("calf", scale: 1.95f, barn.pegMainR, outside: new(2.2f, 0, .7f));
        controller.lamb = AddWalker("lamb", scale: 2.4f, barn.pegStallL, outside: new(-1.1f, 0, 1), onBale);
        controller.piglet = AddWalker("piglet", scale: 2.2f, barn.pegStallR, outside: new(3.7f, 0, .6f), onBale);
        controller.hens = [.. roosts.Select((roost, i) => AddHen(roost, landingX: 1.2f * i - .4f))];
        controller.rooster = AddBird<Rooster>("rooster", scale: 2.1f, leftRoof, landing: new(-4.8f, 0, -2.2f));
        controller.rooster.animator.Controller = BarnyardAnimators.Rooster;

        BaseSnapPeg AddPerch(float x, float y, float z, float yaw) =>
            house.AddChild("Perch", new(x, y, z), new(0, yaw, 0)).Add<BaseSnapPeg>();

        BaseSnapPeg AddRoost(float x)
        {
            var perch = AddPerch(x, BarnModel.LoftDoorway.SillHeight, StallDepth, yaw: 180 + 10 * x);
            return LinkToDoor(barn.doorLoft, perch);
        }

        FarmCharacter AddWalker(string species, float scale, BaseSnapPeg stall, Vector3 outside, params BaseSnapPeg[] otherPegs)
        {
            var animal = AddAnimal<FarmCharacter>(species, scale, stall, allPegs);
            animal.nextMark = AddMarker($"The {species}'s place", outside);
            animal.walkToPegs = [stall, .. otherPegs];
            return animal;
        }

        FarmCharacter AddHen(BaseSnapPeg roost, float landingX) =>
            AddBird<FarmCharacter>("hen", scale: 1.75f, roost, landing: new(landingX, 0, -2));

        T AddBird<T>(string species, float scale, BaseSnapPeg perch, Vector3 landing) where T : FarmCharacter, new()
        {
            var bird = AddAnimal<T>(species, scale, perch, allPegs);
            bird.landPeg = AddMarker("Landing place", landing, yaw: 170 + 15 * landing.X).Add<BaseSnapPeg>();
            bird.flyToPegs = [perch, rightRoof];
            return bird;
        }
    }

    // Adds a hay bale to the barnyard, and returns the peg on top of it.
    HopPeg AddHayBale()
    {
        var bale = Add(FarmToys.HayBale, new(4.6f, 0, -2.1f), yaw: -14, scale: .8f);
        bale.AddTapResponse(sound: "sfx_hay_rustle");
        bale.Add<Obstacle>().Size = new(3, 1.8f);
        var peg = bale.AddChild("On the bale", new(0, 1.5f, 0), new(0, 225, 0)).Add<HopPeg>();
        peg.launchMark = AddMarker("Before the bale", new(3.4f, 0, -1.9f), yaw: 250);
        return peg;
    }

    T AddAnimal<T>(string species, float scale, BaseSnapPeg peg, BaseSnapPeg[] pegs) where T : FarmCharacter, new()
    {
        var toy = Add(Toy.Animal(species), scale: scale);
        var walker = toy.Add<Walker>();
        walker.Radius = WalkerRadius;
        walker.IsEnabled = false;
        MakeDraggable(toy, pegs);

        var animal = toy.Add<T>();
        animal.snapPeg = peg;
        animal.turnStyle = new(MinAngle: 15, Delay: .04f, Hops: false);
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = BarnyardAnimators.Animal;
        animal.AnimEventHandler = toy.Add<FarmCharacterAnimEvents>(events => events.call = species);
        AddAttachmentPoints(animal);
        AddHead(animal);
        return animal;
    }

    static void MakeDraggable(SceneObject toy, BaseSnapPeg[] pegs)
    {
        var draggable = toy.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, DragPlaneZ);
        draggable.dragRotation = new(0, FacingCamera, 0);
        draggable.snapPegs = [.. pegs];
        draggable.snapHole = toy.AddChild("Hole").Add<BaseSnapHole>();
    }

    void AddAttachmentPoints(FarmCharacter animal)
    {
        var toy = animal.Object;
        float nose = toy.GetRestBounds().Max.Z;
        animal.ItemHoldParent = toy.AddChildAtMouth("Mouth").Transform;
        animal.attachmentBucket = toy.AddChild("Bucket's place", new(0, .3f, nose + .1f)).Transform;
        animal.feedLocation = toy.AddChild("Kid's place", new(.8f, 0, nose + .8f)).Transform;
        animal.thoughtBubble = toy.AddChildAboveHead("Thoughts", clearance: -.2f).Transform;

        // The sleeping effect appears in front of the door, so that the player sees which animal is asleep behind it.
        var letters = Add(Snoring.SleepLetters, new(0, 1, nose + 1.6f), scale: .7f, parent: toy.Transform);
        animal.sleepingEffect = letters.Require<ParticleSystem>();
    }

    static void AddHead(FarmCharacter animal)
    {
        var crumbs = animal.Object.AddChildAtMouth("Crumbs").AddCrumbs(Palette.Milk, Palette.Milk);
        animal.head = animal.Object.AddHeadController<MobbiCharacterHead>();
        animal.head.eatingParticles = crumbs;
        animal.head.lookAroundSmoothTime = .5f;
        animal.head.lookRangeMaxAngle = 30;
    }

    void AddPeople()
    {
        controller.farmer = AddPerson(Characters.Farmer, "Farmer", scale: 1.1f);
        controller.foodkid = AddPerson(Characters.Amara, "Food kid", scale: 1.25f);
        controller.waterkid = AddPerson(Characters.Leo, "Water kid", scale: 1.25f);

        GM_ComplexCharacter AddPerson(Appearance appearance, string name, float scale)
        {
            var toy = Add(Toy.RoundPerson(appearance), scale: scale, name: name);
            var walker = toy.Add<Walker>();
            walker.Radius = WalkerRadius;
            walker.Speed = 2.8f;
            walker.StoppingDistance = .5f;
            var person = toy.AddCharacter<GM_ComplexCharacter>();
            person.dragZPos = DragPlaneZ;
            person.ItemHoldParent = toy.Require(HoldSockets.BothHands).Transform;
            person.snapPegs = [controller.tractor.driverPeg];
            return person;
        }
    }

    void AddFeeding()
    {
        var feeding = Add<GM_Feeding>();
        controller.feeding = feeding;
        AddWalkingMarks(feeding);
        feeding.feedingDistance = 1.1f;
        feeding.feedingDurations = (Food: .5f, Water: 1.8f);
        feeding.foodPrefabs = [.. BarnFood.All.Select(food => CreateFoodPrefab(food.GetToyAfterBites, food.Skin, food.Pulp))];
        var stump = Add(Toy.Stump(), new(-1.7f, 0, -2.3f));
        stump.AddTapResponse(sound: "sfx_wood_knock");
        feeding.foodSnapPegs = [stump.AddChild("Top", new(0, .84f, 0)).Add<BaseSnapPeg>()];
        AddBucket(feeding);
    }

    void AddWalkingMarks(GM_Feeding feeding)
    {
        Transform left = AddMarker("Left in the yard", new(-3.3f, 0, -1.9f));
        Transform right = AddMarker("Right in the yard", new(4.1f, 0, -.7f));
        Transform foodkidStart = AddMarker("Food kid's start", new(-10.5f, 0, -2), yaw: 90);
        Transform besideTractor = AddMarker("By the tractor", new(-4.1f, 0, -1.6f));
        Transform waterkidStart = AddMarker("Water kid's start", new(11, 0, -.5f), yaw: 270);
        Transform besideBale = AddMarker("By the bale", new(4.6f, 0, -.9f));
        Transform betweenDoors = AddMarker("Between the doors", new(-.9f, 0, -1.5f));
        feeding.foodkidMarks = new(foodkidStart, inviteToPlay: left, doneJob: [left, besideTractor]);
        feeding.waterkidMarks = new(waterkidStart, inviteToPlay: right, doneJob: [right, besideBale]);
        feeding.foodkidWanderingPoints = [left, right, betweenDoors];
    }

    void AddBucket(GM_Feeding feeding)
    {
        var bucket = Add(Toy.Bucket(Palette.Ocean), scale: 1.2f);
        bucket.Require<Collider>().IsEnabled = false;
        feeding.Bucket = bucket.Add<Item>();
        feeding.Bucket.holdInHandsRef = bucket.AddChild("Grip", new(0, .7f, -.3f)).Transform;
        feeding.Bucket.skinColor = Palette.Sky;
        feeding.Bucket.pulpColor = Palette.Sky;
        var water = SplashEffect.CreatePrefab(Palette.Sky, Palette.Milk, size: .35f);
        feeding.bucketSplash = Add(water, new(0, 1, 0), scale: 2, parent: bucket.Transform).Require<SplashEffect>();
    }

    /// <summary>Creates the prefab of a food for the barnyard animals.</summary>
    /// <param name="getToyAfterBites">Returns the food after a number of bites.</param>
    static InteractiveToy CreateFoodPrefab(Func<int, Toy> getToyAfterBites, Colour skin, Colour pulp) =>
        new(getToyAfterBites(0).Name, sceneObject => BuildFood(sceneObject, getToyAfterBites, skin, pulp));

    static void BuildFood(SceneObject sceneObject, Func<int, Toy> getToyAfterBites, Colour skin, Colour pulp)
    {
        const int InitialServings = 3;
        const float FoodSize = 2.4f;
        getToyAfterBites(0).Build(sceneObject);
        var renderer = sceneObject.Require<ModelRenderer>();
        var bounds = renderer.Model![DetailLevel.Far].Bounds;
        sceneObject.Transform.LocalScale = new(FoodSize / Vector3.Distance(bounds.Min, bounds.Max));
        AddFoodBody(sceneObject);

        var food = sceneObject.Add<Item>();
        food.isEdible = true;
        food.Servings = InitialServings;
        food.skinColor = skin;
        food.pulpColor = pulp;
        food.holdInHandsRef = sceneObject.AddChild("Grip", bounds.Centre).Transform;
        food.SnapHole = sceneObject.AddChild("Hole", angles: new(0, 90, 0)).Add<BaseSnapHole>();
        food.OnBiteEvent += _ =>
        {
            int bites = Math.Min(InitialServings - food.Servings, InitialServings - 1);
            renderer.Model = getToyAfterBites(bites).Model;
        };
        MakeDraggable(food);
    }

    static void AddFoodBody(SceneObject food)
    {
        var body = food.Add<PhysicsBody>();
        body.IsDynamic = false;
        body.FrozenAxes = Axes.OutOfPlane;
        body.AngularDrag = 3;
    }

    static void MakeDraggable(Item food)
    {
        var draggable = food.Object.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, DragPlaneZ);
        draggable.snappableItem = food;
        draggable.snapHole = food.SnapHole;
        draggable.OnTap += food.HandleTap;
        draggable.OnDragBegin += food.HandleDragBegin;
        draggable.OnDragUpdate += food.HandleDragUpdate;
        draggable.OnDragEnd += food.HandleDragEnd;
    }

    void AddThoughtBubble()
    {
        var rise = new Vector2(1.3f, 1.1f);
        var bubble = Add("Thought").AddThoughtBubble<GM_ThoughtBubble>(width: 1.7f, cloudOffset: rise, puffCount: 3);
        bubble.bubbleOffset = rise;
        bubble.leftWall = -1.6f;
        bubble.rightWall = 3.6f;
        bubble.puffInterval = .25f;
        bubble.growSeconds = .25f;
        bubble.maxZ = .6f;
        bubble.popsOnTap = true;
        bubble.puffSound = null;
        bubble.toughtBubbleFood =
            [.. BarnFood.All.Select(food => new Portrait(food.GetToyAfterBites(0)) { Width = 160 }.CreateTexture())];
        controller.feeding.thoughts = bubble;
    }
}
