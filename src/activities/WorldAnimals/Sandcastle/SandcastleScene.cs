namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene on a beach, where the player builds a sandcastle with bricks from a bucket.</summary>
sealed class SandcastleScene : SubScene
{
    /// <summary>Z coordinate of sandcastle bricks while dragged, in front of the castle. Characters are dragged further in front.</summary>
    internal const float DragZ = -1;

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
        var vans = new BeachVans(this, ViewSettings);
        vans.AddRoad();
        AddCastle();
        AddBucket();
        AddBrickManager();
        AddBrickPrefabs();
        AddKids();
        new BuildingTutorialParts(this, bucket, castle).Build();
        AddToucan();
        vans.Build();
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
        bucket.bucketAnim.Controller = SandcastleAnimators.Bucket;
        bucket.bucketAnim.EventReached += _ => bucket.TriggerAudio();
        bucket.transitionData = ViewSettings;
        bucket.interactionPlane = default;
        bucket.brickTarget = AddMarker("Brick launch target", new(-3.1f, 3.2f, DragZ));
        bucket.oneShotAudio = bucket.Add<SoundSource>();
        bucket.brickFromBucketSound = FindSound("pop");
        bucket.callToActionSound = FindSound("bucket_rattle");
    }

    void AddBrickManager()
    {
        var bricks = Add<BrickSystemManager>();
        bricks.brickSpawningRefTransform = AddMarker("Brick exit", new(-4.35f, 1.55f, DragZ), yaw: 0);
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
        print.AddRenderer(CastlePrints.All[0], new(.6f, .6f));
        print.Add<MaterialChooser2x1>().materials = CastlePrints.All;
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
}
