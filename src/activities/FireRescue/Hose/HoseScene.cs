using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>Hose puzzle sub-scene, with the board on a tiled wall, and a house with three balconies that the water can reach.</summary>
sealed class HoseScene : SubScene
{
    const float BoardX = -1.25f;
    const float BoardY = 3.9f;
    const float HalfBoardSize = HoseBoard.HalfSize;

    const float PavementHeight = -.45f;
    const float WallZ = 1.05f;
    const float PipeZ = WallZ - .45f;
    const float SpoutZ = -.1f;
    const float CornerX = 2.95f;
    const float BalconyX = 4.75f;
    const float BalconyWidth = 3.1f;

    static readonly float[] floors = [0, 2.9f, 5.8f];

    // Shape of the colliders of the targets on the balconies. It is larger than the models, so that water and fingers hit them easily.
    static readonly CollisionShape targetShape = CollisionShape.Box(new(2.2f, 3.4f, 1.2f), new(0, 1.7f, 0));

    WhoseHoseSceneController controller = null!;

    public override float ToyScale => .62f;

    protected override void Build()
    {
        ViewSettings.cameraRef.LocalPosition = new(0, 4.75f, -15.7f);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 3.72f, 0);
        // On a narrow screen, the camera is further away to show the same width.
        ViewSettings.fourToThreeScreenCamOffset = 3.9f;
        ViewSettings.ambientLoop = Sound.GetClip("ambience_city_loop");
        ViewSettings.musicLoop = FireRescueSounds.GetTune("hose");
        LightingZone.Lighting = LightingPresets.Day;
        controller = AddController<WhoseHoseSceneController>();
        controller.audioSource = controller.Add<SoundSource>();
        controller.brickClickClip = HoseSounds.Book.GetClip("hose_laid");
        controller.brickUnclickClip = HoseSounds.Book.GetClip("hose_taken");
        AddWalls();
        AddBoard();
        AddOutlets();
        AddHouse();
        AddPeople();
        AddFireworks();
    }

    void AddFireworks()
    {
        const int FireworkCount = 3;
        for (int i = 0; i < FireworkCount; i++)
        {
            var firework = Add(FireworkEffects.Firework, GetFireworkPosition(i)).Require<ParticleSystem>();
            firework.PlaysOnStart = false;
            firework.DestroysObject = false;
            foreach (var system in firework.GetAllInChildren<ParticleSystem>()) system.PlaysOnStart = false;
            firework.Delay = i * .5f;
            controller.celebrationParticles.Add(firework);
        }
    }

    static Vector3 GetFireworkPosition(int index) => new(-4.5f + 3.3f * index, 5.4f + index % 2 * 1.3f, -2);

    void AddWalls()
    {
        Add(new FloorPanel(Pattern.Slabs(new(0xC9C2BE))) { BackZ = 4 }, new(0, PavementHeight, 0));
        WallPanel tiles = new(Pattern.Tiles(new(0x7CC4C4), new(0x9AD6D2))) { HasSkirting = false };
        WallPanel bricks = new(Pattern.Bricks(new(0xC97B62), new(0xE2AD94))) { HasSkirting = false };
        float halfWallWidth = tiles.Width * ToyScale / 2;
        Add(tiles, new(CornerX - halfWallWidth, PavementHeight, WallZ));
        Add(bricks, new(CornerX + halfWallWidth, PavementHeight, WallZ - .3f));
    }

    void AddBoard()
    {
        controller.game = this.AddHoseBoard(new(BoardX, BoardY, WallZ - .3f));
        controller.head = controller.game.AddHead();
    }

    void AddOutlets()
    {
        controller.spoutTop = AddBalconySpout("Upper spout", floors[2]);
        controller.spoutMiddle = AddBalconySpout("Middle spout", floors[1]);
        controller.spoutBottom = AddBalconySpout("Lower spout", floors[0]);
        AddPipe(from: new(BoardX - HalfBoardSize + .1f, 1, PipeZ), to: new(-4.6f, .82f, SpoutZ));
        controller.spoutFireman = AddSpout("Fireman's nozzle", new(-5.25f, 1.05f, SpoutZ), new(-20, -90, 0), static stream =>
        {
            // A slow jet is enough, because the fireman stands close to the nozzle.
            stream.flowSpeed = 2;
        });
    }

    WhoseHoseWaterSpout AddBalconySpout(string name, float floor)
    {
        float row = floor + 1;
        AddPipe(from: new(BoardX + HalfBoardSize - .05f, row, PipeZ), to: new(CornerX - .42f, row + .1f, SpoutZ));
        // The spout aims low enough to hit even a small fire.
        return AddSpout(name, new(CornerX + .2f, row - .18f, SpoutZ), new(24, 90, 0), static stream =>
        {
            // With this speed, the jet releases a drop in every frame, so that it hits its target without interruption.
            stream.flowSpeed = 8.5f;
            stream.gravity = 60;
        });
    }

    void AddPipe(Vector3 from, Vector3 to) => Add("Pipe").Add<ModelRenderer>().Model = HoseModels.CreatePipe(from, to);

    WhoseHoseWaterSpout AddSpout(string name, Vector3 position, Vector3 angles, Action<WaterStream> configure)
    {
        var nozzle = Add(name, position, angles);
        nozzle.AddChild("Brass").Add<ModelRenderer>().Model = HoseModels.Nozzle;
        var stream = nozzle.AddChild("Jet").AddWaterJet(configure: configure);
        stream.waterCollisionMask = 1;
        return nozzle.Add<WhoseHoseWaterSpout>(spout =>
        {
            spout.waterStream = stream;
            spout.waterOrigin = nozzle.Transform;
        });
    }

    void AddHouse()
    {
        var corner = Add("House corner", new(CornerX, PavementHeight, WallZ - .35f));
        corner.Add<ModelRenderer>().Model = HoseHouseModels.CreateQuoins(height: 13);
        Toy door = new() { Name = "Door", Model = HoseHouseModels.Door };
        controller.targetPositions = [.. floors.Select((height, i) => AddBalcony(height, i, door))];
        controller.fire = AddFire();
        controller.flag = AddFlag();
        controller.flower = AddFlower();
    }

    WhoseHoseFire AddFire() => Add("Fire").AddFireWithFace<WhoseHoseFire>(height: 3.3f, reach: 4, fire =>
    {
        fire.smoke = Add(Toybox.ParticleEffect.Smoke, new(0, 1.2f, 0), parent: fire.Transform).WithoutAutoplay();
        fire.highlight = Add(Toybox.ParticleEffect.Sparkles, new(0, .9f, -.4f), parent: fire.Transform).WithoutAutoplay();
    });

    /// <summary>Adds a balcony with a door, and returns the position for a target on it.</summary>
    Transform AddBalcony(float height, int index, Toy door)
    {
        var balcony = Add($"Balcony {index}", new(BalconyX, height, 0));
        balcony.Add<ModelRenderer>().Model = HoseHouseModels.CreateBalcony(BalconyWidth, new(0x3B5F78));
        // Collider that stops the water if there is no target on the balcony.
        balcony.WithBoxCollider(new(BalconyWidth, .24f, 1.7f), new(0, -.12f, 0));
        // The scale compensates for the size of toys, because the door's model is in world units.
        Add(door, new(BalconyX, height, WallZ - .35f), scale: 1 / ToyScale).AddTapResponse(sound: "sfx_wood_knock", movement: "Shake");
        return Add($"Place {index}", new(BalconyX + .1f, height, -.1f)).Transform;
    }

    WhoseHoseFlag AddFlag()
    {
        var pole = Add(new Toy { Name = "Flag", Model = HoseTargetModels.Pole, CollisionShapes = [targetShape] });
        var cloth = pole.AddChild("Cloth").Add<ModelRenderer>();
        cloth.Model = HoseTargetModels.Cloth;
        return pole.Add<WhoseHoseFlag>(flag =>
        {
            flag.flagMat = cloth.Add<KiroPlasticMaterial>();
            flag.flagColor1 = Palette.Honey;
            flag.flagColor2 = Palette.Poppy;
            flag.flagColor3 = Palette.Plum;
        });
    }

    WhoseHoseFlower AddFlower()
    {
        var pot = Add(new Toy { Name = "Flower", Model = HoseTargetModels.Pot, CollisionShapes = [targetShape] });
        return pot.Add<WhoseHoseFlower>(flower =>
        {
            flower.flowerBits = [.. HoseTargetModels.FlowerParts.Select((model, i) => AddFlowerPart(pot, model, i))];
            flower.flowerColor1 = Palette.Blossom;
            flower.flowerColor2 = Palette.Honey;
            flower.flowerColor3 = Palette.Poppy;
            flower.stemColor = Palette.Lime;
        });
    }

    static KiroPlasticMaterial AddFlowerPart(SceneObject pot, Model model, int index)
    {
        var renderer = pot.AddChild($"Piece {index + 1}", new Vector3(0, HoseTargetModels.GetBlossomHeight(index), 0)).Add<ModelRenderer>();
        renderer.Model = model;
        return renderer.Add<KiroPlasticMaterial>();
    }

    void AddPeople()
    {
        const float FiremanX = -6.1f;
        AddHydrant();
        var step = Add(new Toy { Name = "Step", Model = HoseTargetModels.Step }, new(FiremanX, PavementHeight, -.1f));
        controller.firemanStandPoint = step.AddChild("Stand", new(0, .8f, 0)).Transform;
        controller.fireman = AddFireman(Characters.Durrin, new(FiremanX - .4f, PavementHeight, -1.2f), isVolunteer: false);
        controller.maleVolunteer = AddFireman(Characters.Leo, default, isVolunteer: true);
        controller.femaleVolunteer = AddFireman(Characters.Mei, default, isVolunteer: true);
        controller.pugVolunteer = AddFireman(Characters.Pibbet, default, isVolunteer: true);
    }

    // Adds a hydrant, and the hose that leads from the hydrant to the board.
    void AddHydrant()
    {
        Add(Toy.Hydrant(), new(-6.9f, PavementHeight, .3f)).AddTapResponse(sound: "sfx_hydrant_splash");
        Vector3 hydrantOutlet = new(-6.75f, PavementHeight + .4f, .25f);
        Vector3 boardInlet = new(BoardX - HalfBoardSize, BoardY, WallZ - .3f);
        var supply = Add("Supply", hydrantOutlet);
        supply.Add<ModelRenderer>().Model = HoseModels.CreateSupplyHose(boardInlet - hydrantOutlet);
        supply.AddTouchArea(new(.6f, 3.4f, .3f), new(.1f, 1.9f, .3f));
        supply.AddTapResponse(sound: "sfx_hydrant_splash");
    }

    WhoseHoseFireman AddFireman(Appearance appearance, Vector3 position, bool isVolunteer)
    {
        var person = Add(Toy.Person(appearance), position, yaw: isVolunteer ? 205 : 180);
        // Disables dragging, because the figures have to stay where the water is aimed.
        person.Add<MobbiTouchInput>(static input => input.isDraggable = false);
        return person.AddFigure<WhoseHoseFireman>(figure =>
        {
            figure.isVolunteer = isVolunteer;
            figure.groundLevel = position.Y;
        });
    }
}
