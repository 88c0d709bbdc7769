namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene on a beach, where the player builds a sandcastle with bricks from a bucket.</summary>
sealed class SandcastleScene : SubScene
{
    /// <summary>Z coordinate of the plane in which the player drags bricks and figures, in front of the castle.</summary>
    const float DragZ = -1;

    /// <summary>X coordinate of the boy's building.</summary>
    const float BoysBuildingX = 4.55f;

    BucketBrickSpawner bucket = null!;
    ImmovableBrick castle = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4, -13.4f), new(0, 2.3f, 1));
        ViewSettings.overrideFOV = 30;
        LightingZone.Lighting = LightingPresets.Noon;
        Add(new LandBackdrop(Pattern.Sand(new(0xFFDF8A)), Skyline.Sea(new(0x30C4E0))) { BackZ = 11 });
        SetSoundscape("shore", ambience: "beach");
        Add("Ground", new(0, -.5f, 0)).WithBoxCollider(new(60, 1, 12));
        AddRoad();
        AddCastle();
        AddBucket();
        AddBrickManager();
        AddBrickPrefabs();
        AddKids();
        AddBoy();
        AddToucan();
        AddVans();
        Arrived += bucket.OnSceneChangeCompleted;
    }

    void AddCastle()
    {
        var wall = Add("Castle", new(.05f, 0, 0));
        wall.Transform.Sizing = Sizing.Grid;
        castle = CastleToys.Wall.AddBrick<ImmovableBrick>(wall);
        foreach (float side in (float[])[-1, 1])
        {
            var tower = wall.AddChild("Tower", new(side * CastleToys.TowerX, 0, 0))
                .WithBoxCollider(new(1.1f, CastleToys.TowerHeight, .9f), new(0, CastleToys.TowerHeight / 2, 0));
            tower.Layer = CastleToys.Layer;
        }
    }

    void AddBucket()
    {
        // The bucket is behind the dragged bricks, which would otherwise pass through it.
        Vector3 position = new(-4.75f, 0, .25f);
        var toy = Add(Toy.Bucket(Palette.Poppy, Palette.Milk), position).DisableColliders();
        bucket = Add("Bucket", position).Add<BucketBrickSpawner>();
        toy.Transform.SetParent(bucket.Transform, keepWorld: true);
        toy.Transform.LocalScale = new(2.2f);
        bucket.Object.AddTouchArea(new Vector3(1.9f, 1.7f, 2), new(0, .8f, 0));
        bucket.bucketAnim = toy.GetOrAdd<Animator>();
        bucket.bucketAnim.Controller = CastleToys.BucketController;
        bucket.bucketAnim.EventReached += _ => bucket.TriggerAudio();
        bucket.transitionData = ViewSettings;
        bucket.interactionPlane = default;
        bucket.brickTarget = AddMarker("Where bricks fly", new(-3.1f, 3.2f, DragZ));
        bucket.oneShotAudio = bucket.Add<SoundSource>();
        bucket.brickFromBucketSound = FindSound("pop");
        bucket.callToActionSound = FindSound("bucket_rattle");
    }

    void AddBrickManager()
    {
        var bricks = Add<BrickSystemManager>();
        bricks.brickSpawningRefTransform = AddMarker("Out of the bucket", new(-4.35f, 1.55f, DragZ), yaw: 0);
        bricks.bricksOverlapTestLayerMask = 1u << CastleToys.Layer;
        bricks.oneShotAudio = bricks.Add<SoundSource>();
        bricks.clickSound = FindSound("brick_click");
        bricks.unclickSound = FindSound("brick_unclick");
    }

    void AddBrickPrefabs()
    {
        var turret = AddTurretWithPrint();
        var flag = MakeTemplate(Add(CastleToys.Flag));
        flag.Add<ColorChooserFlag>().colors = [Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Plum, Palette.Carrot];
        var tower = MakeTemplate(Add(CastleToys.Tower));
        var longWall = MakeTemplate(Add(CastleToys.LongWall));
        var gateway = MakeTemplate(Add(CastleToys.Gateway));
        bucket.brickPrefabs = [tower, turret, longWall, gateway, flag];
    }

    SceneObject AddTurretWithPrint()
    {
        var turret = MakeTemplate(Add(CastleToys.Turret));
        var print = turret.AddChild("Print", new(0, .46f, -.41f));
        print.AddRenderer(CastleToys.Prints[0], new(.6f, .6f));
        print.Add<MaterialChooser2x1>().materials = CastleToys.Prints;
        return turret;
    }

    void AddKids()
    {
        bucket.sandCastleKid = AddKid(Characters.PoolChild, new(.8f, 0, DragZ - .9f), yaw: 205);
        bucket.scubaGirl = AddKid(Characters.Swimmer with { Age = Age.Child }, new(-1, 0, DragZ), yaw: FacingCamera);
        // One of the children initially stands on the castle, to show that this is possible.
        StandOn(castle.SnapPegs[0], bucket.scubaGirl);
    }

    SandcastleKid AddKid(Appearance appearance, Vector3 position, float yaw)
    {
        var kid = AddRoundPerson<SandcastleKid>(appearance, position, yaw, scale: 1.02f);
        kid.Object.MakeCollidersTriggers();
        // The child is in the layer of the bricks, so that no brick can be connected where the child stands.
        kid.Object.Layer = CastleToys.Layer;
        kid.dragDepth = DragZ - .9f;
        var voice = kid.Require<ProceduralAnimation>();
        kid.laughAudio = FindSound(voice.GetSoundName("laugh"));
        kid.waveAudio = FindSound(voice.GetSoundName("hello"));
        return kid;
    }

    static void StandOn(BaseSnapPeg seat, Human kid)
    {
        kid.Transform.Position = seat.Transform.Position;
        seat.Attach(kid);
        seat.AnimalAttachedReleased(kid);
    }

    /// <summary>Adds the boy with his own building, who shows the building tutorial.</summary>
    void AddBoy()
    {
        var building = AddBoysBuilding();
        var shape = BrickShape.Brick(width: 1, depth: 1);
        var brick = Add(new BuildingBrick<BoysBrick>(shape, Palette.Carrot),
            new(BoysBuildingX - Grid.PegSpacing / 2, Grid.LayerHeight, .6f));
        // This limit prevents the brick from covering the bucket.
        brick.Require<KiroBrick>().leftWallPos = bucket.Transform.LocalPosition.X + 1.9f;

        // The boy is in front of the bucket, so that the player cannot drag him behind it.
        var toy = Add(Toy.RoundPerson(Characters.Leo), new(BoysBuildingX - 1.45f, 0, DragZ - .9f), yaw: 120, scale: 1.12f);
        var boy = toy.MakeCollidersTriggers().AddCharacter<InvitationPlayHumanBrick>();
        boy.animator = toy.Require<Animator>();
        boy.animator.Controller = CastleToys.BoyController;
        boy.zPos = DragZ;
        boy.PolygonCollider2d =
            toy.Add<Silhouette>(static side => side.Corners = [new(-.38f, .06f), new(.38f, .06f), new(.38f, 1.5f), new(-.38f, 1.5f)]);
        boy.laughClip = FindSound(toy.Require<ProceduralAnimation>().GetSoundName("laugh"));
        building.humanBricks = [boy];
        AddDemonstration(boy, brick, shape.Model);
    }

    BoysBuilding AddBoysBuilding()
    {
        var building = Add<BoysBuilding>();
        building.looseDepth = DragZ - .5f;
        building.castleEnd = castle.Transform.LocalPosition.X + CastleToys.TowerX + .5f;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = FindSound("brick_click");
        building.unclickAudioClip = FindSound("brick_unclick");
        var basePlate = new BuildingBrick<KiroBrick>(BrickShape.Brick(width: 2, layers: 1), Palette.Sky);
        var plate = Add(basePlate, new(BoysBuildingX, 0, .6f)).Require<KiroBrick>();
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        return building;
    }

    /// <summary>Makes the boy show the building tutorial when the player first enters the scene.</summary>
    /// <param name="brick">Brick on the building, which the boy places there.</param>
    /// <param name="brickModel">Model of the brick in the boy's hands.</param>
    void AddDemonstration(InvitationPlayHumanBrick boy, SceneObject brick, Model brickModel)
    {
        var toy = boy.Object;
        var play = toy.Add<SandcastleInvitationPlay>();
        boy.SandcastleInvitationPlayRef = play;
        play.boysBrickScript = boy;
        play.boysAnimator = boy.animator;
        AddFallingBrick(play, brick, brickModel);
        play.placeBlockPos = AddMarker("Before the plate", new(BoysBuildingX - .45f, 0, -.45f), yaw: 0);
        play.standingPosition = AddMarker("Boy's place", toy.Transform.LocalPosition, yaw: 150);
        play.lookAtCloud = AddCloud();
        SetSounds(play);
        Arrived += play.InvataionToPlay;
    }

    Transform AddCloud()
    {
        var cloud = Add(CloudPrefabs.WanderingCloud, new(1.3f, 5.65f, 9.5f), scale: 1.3f).Require<Cloud2022>();
        cloud.cloudSpeed = 0;
        return cloud.Transform;
    }

    void SetSounds(SandcastleInvitationPlay play)
    {
        var voice = play.Require<ProceduralAnimation>();
        play.aSource = play.Add<SoundSource>();
        play.blockClick = FindSound("brick_click");
        play.impressedClip = FindSound(voice.GetSoundName("wooo"));
        play.wowClip = FindSound(voice.GetSoundName("yay"));
        play.jumpClip = FindSound("jump");
    }

    /// <summary>Adds the brick that the boy catches. It disappears as soon as the identical brick appears on the building.</summary>
    void AddFallingBrick(SandcastleInvitationPlay play, SceneObject brick, Model brickModel)
    {
        var boy = play.Object;
        play.invitationBlock = boy.AddChild("Block").Transform;
        play.dropStart = boy.AddChild("High above", new(0, 13, 1.4f)).Transform;
        play.dropEnd = boy.AddChild("In his hands", new(0, .5f, 1.4f)).Transform;
        var heldBrick = play.invitationBlock.Object.AddChild("Held block", scale: .75f / ToyScale);
        heldBrick.AddRenderer(brickModel).Colour = Palette.Carrot;
        play.invitationBlockScript = brick.Add<InvitationPlayBlock>();
        play.invitationBlockScript.lockedBrick = brick.Require<KiroBrick>();
        play.invitationBlockScript.heldBlock = heldBrick;
    }

    void AddToucan()
    {
        var palm = Add(Toy.Palm(), new(4.7f, 0, 2.2f), scale: 1.55f);
        palm.AddTapResponse(sound: "sfx_leaves_rustle");
        Vector3 perch = new(5.1f, 4.16f, 1.9f);
        var toy = Add(Toy.Animal("toucan"), perch, yaw: 205, scale: 1.25f);
        var toucan = toy.AddCharacter<CameoBird>();
        bucket.toucan = toucan;
        toucan.animator = toy.Require<Animator>();
        toucan.animator.Controller = WildAnimators.Animal;
        toucan.transitionData = ViewSettings;
        // This height is just above the palm tree. A bird that flies higher returns by itself.
        toucan.maxHeight = 4.8f;
        // The bird hovers above the brick and any figure on it, because the castle would hide a bird behind the brick. It is slightly
        // farther away than the brick, so that it faces the camera and its wings are visible.
        toucan.annoyanceOffset = new(0, 2.4f, .3f);
        toucan.kids = [bucket.sandCastleKid, bucket.scubaGirl];
        toucan.treePegScriptRef = AddSnapPeg<BaseSnapPeg>("Perch", perch, isSeat: false);
        toucan.oneShotAudio = toy.Add<SoundSource>();
        toucan.toucanAudioClips = [FindSound("toucan_1"), FindSound("toucan_2")];
        bucket.sandCastleKid.AddSnapPegs([toucan.treePegScriptRef]);
        bucket.scubaGirl.AddSnapPegs([toucan.treePegScriptRef]);
        Arrived += toucan.SceneStart;
    }

    void AddRoad() => Add("Road", new(0, .02f, 3.9f)).WithModel(BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = new Colour(0xB9B3C4).WithGloss(.1f);
        mesh.AddStandingBox(new(60, .03f, 2.5f), edgeRadius: .01f, steps: 1);
        mesh.Paint = Palette.Milk;
        for (int i = -15; i <= 15; i++) mesh.AddStandingBox(2 * i, .03f, 0, new(.9f, .02f, .12f), edgeRadius: .01f);
    }));

    void AddVans()
    {
        AddIceCreamVan();
        AddSurferVan();
    }

    void AddIceCreamVan()
    {
        var crossing = Add("Crossing van", new(0, .03f, 4.5f));
        var body = Add(Toy.IceCreamVan(), scale: 1.15f, parent: crossing.Transform).DisableColliders();
        crossing.AddTouchArea(new Vector3(1.7f, 2.2f, 3.4f), new(0, 1.1f, 0));
        var van = crossing.Add<ScreenCrossingVan>();
        van.hopper = body.Transform;
        van.transitionData = ViewSettings;
        van.timeBetweenAppearances = 14;
        van.direction = ScreenCrosser.Direction.RIGHT;
        van.dirtParticles = Add(ParticleEffect.RoadDust, new(0, .3f, -1.2f), parent: crossing.Transform).Require<ParticleSystem>();
        van.engineLoopAudio = crossing.AddSoundLoop(FindSound("van_engine_loop"));
        van.oneShotAudio = crossing.Add<SoundSource>();
        van.hornSoundWithMusic = FindSound("jingles");
        van.hornSound = FindSound("honk");
    }

    void AddSurferVan()
    {
        var camper = Add("Surfer van", new(9, .03f, 3.2f), new(0, 270, 0));
        Add(Toy.CamperVan(Palette.Lagoon, Palette.Milk), scale: 1.1f, parent: camper.Transform).DisableColliders();
        camper.AddTouchArea(new Vector3(1.7f, 2.3f, 3.2f), new(0, 1.1f, 0));
        var surfer = camper.Add<SurferVan>();
        surfer.transitionData = ViewSettings;
        surfer.vanStartPoint = AddMarker("Surfer comes", new(10, .03f, 3.2f));
        surfer.vanArrivePoint = AddMarker("Surfer parks", new(-3.1f, .03f, 3.2f));
        surfer.vanDepartPoint = AddMarker("Surfer leaves", new(-11, .03f, 3.2f));
        surfer.aSourceLoop = camper.Add<SoundSource>();
        surfer.aSourceOneShot = camper.Add<SoundSource>();
        surfer.engineLoopClip = FindSound("van_engine_loop");
        surfer.arrivedClip = FindSound("uke_strum");
        surfer.beepBeepClip = FindSound("beep");
    }
}
