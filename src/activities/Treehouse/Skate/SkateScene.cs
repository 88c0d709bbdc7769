using Mobbi.Paths;
using static Mobbi.Treehouse.SkatingPath_TRSK;
using static Mobbi.Treehouse.SortingRegion_TRSK;
using static Mobbi.Treehouse.Tottle_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Sub-scene of the skate park at noon, with a half-pipe between two large tree trunks, and a flag on each side.</summary>
sealed class SkateScene : TreehouseSubScene
{
    const int Levels = 3;

    /// <summary>X coordinate at which the skater in each lane comes to rest.</summary>
    static readonly float[] restPositions = [-.85f, .85f, 0, -.45f, .45f, -.85f];

    SceneController_TRSK park = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5.4f, -12.8f), new(0, 3.15f, .6f));
        SetSoundscape(tune: null, ambience: "park_ambient");
        park = AddController<SceneController_TRSK>();
        SetSkateboardColours();
        Add(new LandBackdrop(Pattern.Plain(new(0xCBEAA6)), Skyline.Trees(new(0x9BD3A2), new(0xC4E8DA))));
        AddToyRoot("Half-pipe").AddRenderer(SkateToys.Pipe);
        AddLanes();
        AddLimits();
        (park.leftSortingRegion, park.leftSkaterRespawn) = AddDeck(PathSide.Left);
        (park.rightSortingRegion, park.rightSkaterRespawn) = AddDeck(PathSide.Right);
        AddTrees();
        AddHut();
        AddRounds();
        // Places the confetti cannons in front of the decks, and not inside them.
        using var ahead = WithOrigin(new(0, HalfPipe.DeckHeight, HalfPipe.FrontZ - .5f));
        park.confetti = AddConfettiCannons();
    }

    void SetSkateboardColours()
    {
        park.redColor = new(0xF0453C);
        park.blueColor = new(0x2F80ED);
        park.yellowColor = new(0xFFC928);
        park.greenColor = new(0x3DB54A);
    }

    /// <summary>Adds the edges of the half-pipe, and the limits for dragging skaters.</summary>
    void AddLimits()
    {
        park.leftBorder = AddMarker("Left edge", new(-HalfPipe.LipX, HalfPipe.DeckHeight, 0));
        park.leftBoundry = AddMarker("Left end", new(-4.45f, 0, 0));
        park.rightBorder = AddMarker("Right edge", new(HalfPipe.LipX, HalfPipe.DeckHeight, 0));
        park.rightBoundry = AddMarker("Right end", new(4.45f, 0, 0));
    }

    void AddLanes()
    {
        park.pathsManager = Add<PathsManager_TRSK>(name: "Lanes");
        park.pathsManager.pathsGroups = [.. Enumerable.Range(0, HalfPipe.LaneCount).Select(AddLane)];
    }

    PathsGroup_TRSK AddLane(int laneIndex)
    {
        var lane = Add<PathsGroup_TRSK>(new(0, 0, HalfPipe.GetLaneZ(laneIndex)), name: "Lane");
        lane.restX = restPositions[laneIndex];
        for (int level = 1; level <= Levels; level++)
        {
            lane.leftSkatingPaths.Add(AddPath(lane.Object, level, PathSide.Left));
            lane.rightSkatingPaths.Add(AddPath(lane.Object, level, PathSide.Right));
        }
        return lane;
    }

    static SkatingPath_TRSK AddPath(SceneObject lane, int level, PathSide side)
    {
        var ride = lane.AddChild($"{side} {level}");
        return ride.Add<SkatingPath_TRSK>(path =>
        {
            path.level = level;
            path.side = side;
            float reach = .64f + .12f * level;
            path.wayPath = ride.Add<WayPath>(way => way.points = HalfPipe.CreatePath(GetSign(side), reach));
        });
    }

    // Returns the sign of the x coordinates on a side.
    static int GetSign(PathSide side) => side == PathSide.Left ? -1 : 1;

    /// <summary>Adds a deck with its flag, and the spawner that drops skaters onto it.</summary>
    (SortingRegion_TRSK Region, SkaterRespawner_TRSK Respawner) AddDeck(PathSide side)
    {
        bool isLeft = side == PathSide.Left;
        float x = GetSign(side) * 4.4f;
        var deck = Add(isLeft ? "Left deck" : "Right deck", new(x, 0, 0));
        deck.Transform.Sizing = Sizing.Toy;
        var banner = deck.AddPart("Banner", SkateToys.Banner, new(0, .9f, SkateToys.UnitsPerWorldUnit * HalfPipe.FrontZ - .12f));
        Vector3 flagPosition = new(isLeft ? -.9f : -1.3f, SkateToys.DeckHeight, SkateToys.UnitsPerWorldUnit * HalfPipe.BackZ - .4f);
        var flag = deck.AddChild("Flag", flagPosition);
        flag.AddPart("Pole", SkateToys.Pole);
        var cloth = flag.AddPart("Cloth", SkateToys.Cloth, new(0, 6.4f, 0));
        flag.AddTouchArea(new Vector3(3.6f, 3, 1), new(1.5f, 5.2f, 0));
        flag.Add<Flag_TRSK>();
        var region = deck.Add<SortingRegion_TRSK>(region =>
        {
            region.flag = flag.Transform;
            region.flagMaterial = flag.Add<SortingMaterial_TRSK>(paint =>
                paint.materials = [cloth.Require<ModelRenderer>(), banner.Require<ModelRenderer>()]);
        });
        var spawner = Add<SkaterRespawner_TRSK>(new(x, 7.5f, 0), name: "Above the deck");
        spawner.zPlanes = isLeft ? [0, 2, 4] : [1, 3, 5];
        return (region, spawner);
    }

    void AddTrees()
    {
        AddToyRoot("Trees").AddRenderer(SkateToys.Trees);
        Add(Toy.Bunting(width: 12), new(0, 5.1f, 4.3f)).AddTapResponse(sound: "sfx_paper_rustle");
    }

    /// <summary>Adds the hut behind the half-pipe, with an owl behind its shutter and a radio on its ledge.</summary>
    void AddHut()
    {
        const float Ledge = 2.55f;
        const float Front = 3.9f;
        AddToyRoot("Hut", new(0, Ledge, Front)).AddRenderer(SkateHut.Model);
        float owlScale = 1.5f / AnimalCatalogue.GetModel("owl").RestBounds.Max.Y;
        Add(Toy.Animal("owl"), new(0, Ledge + .42f, Front + .42f), FacingCamera, owlScale).AddTapResponse(sound: "vo_owl");

        var radio = Add(Toy.Radio(Palette.Poppy), new(1.02f, Ledge + .02f, Front - .4f), yaw: 12, scale: .85f);
        park.radio = radio.Add<Radio_TRSK>();
        park.radio.radioNotes = AddBurst(Radios.Notes, new(0, 1.2f, 0), radio.Transform);

        AddShutter(new(-SkateHut.WindowWidth / 4, Ledge + .45f, Front - .04f));
    }

    void AddShutter(Vector3 hinge)
    {
        const float Width = SkateHut.WindowWidth;
        const float Height = SkateHut.WindowHeight;
        var window = AddToyRoot("Window", hinge);
        window.AddRenderer(SkateHut.Shutter);
        window.AddTouchArea(new Vector3(Width, Height, .3f), new(Width / 2, Height / 2, -.2f));
        park.magicWindow = window.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = window.Transform;
            shutter.openRotation = new(0, 140, 0);
        });
    }

    void AddRounds()
    {
        Tottle_TRSK mei = AddChildSkater(Characters.Mei);
        Tottle_TRSK leo = AddChildSkater(Characters.Leo);
        Tottle_TRSK zuri = AddChildSkater(Characters.Zuri);
        Tottle_TRSK skater = AddChildSkater(Characters.Skater);
        Tottle_TRSK squirrel = AddAnimalSkater("squirrel", SkaterType.Squirrel);
        Tottle_TRSK cat = AddAnimalSkater("cat", SkaterType.Cat);
        Tottle_TRSK pug = AddAnimalSkater("pug", SkaterType.Pug);
        Tottle_TRSK duck = AddAnimalSkater("duck", SkaterType.Duck);
        park.rounds =
        [
            CreateRound(left: (RegionColor.Blue, 1), right: (RegionColor.Red, 1), mei, pug),
            CreateRound(left: (RegionColor.Yellow, 2), right: (RegionColor.Blue, 1), leo, duck, skater),
            CreateRound(left: (RegionColor.Red, 2), right: (RegionColor.Green, 2), cat, zuri, squirrel, mei),
            CreateRound(left: (RegionColor.Green, 1), right: (RegionColor.Yellow, 3), skater, pug, leo, duck),
            CreateRound(left: (RegionColor.Blue, 3), right: (RegionColor.Yellow, 2), zuri, squirrel, cat, mei, pug),
            CreateRound(left: (RegionColor.Red, 3), right: (RegionColor.Blue, 3), leo, duck, skater, cat, zuri, squirrel),
        ];
    }

    /// <summary>Creates a round from the colour of each deck, the number of skaters who belong there, and the skaters.</summary>
    static Round_TRSK CreateRound((RegionColor Colour, int Count) left, (RegionColor Colour, int Count) right,
        params Tottle_TRSK[] skaters) => new(left.Colour, left.Count, right.Colour, right.Count, skaters);

    Tottle_TRSK AddChildSkater(Appearance appearance) => AddSkater(Add(Toy.Person(appearance)), SkaterType.Kid, SkaterAnimators.Child);

    Tottle_TRSK AddAnimalSkater(string species, SkaterType type) =>
        AddSkater(Add(Toy.AnimalFigure(species), scale: GetSkaterScale(species)), type, SkaterAnimators.Animal);

    static float GetSkaterScale(string species) => 2.5f / AnimalCatalogue.GetModel(species).RestBounds.Max.Y;

    static Tottle_TRSK AddSkater(SceneObject body, SkaterType type, AnimatorController moves)
    {
        float size = 1 / body.Transform.LocalScale.Y;
        var board = body.AddChild("Board", default, new(0, 0, 0), size);
        var deck = board.AddPart("Deck", SkateToys.Board);
        board.AddPart("Wheels", SkateToys.Wheels);
        body.Require<Animator>().Controller = moves;
        MakeTemplate(body);
        return body.AddFigure<Tottle_TRSK>(skater =>
        {
            skater.skaterType = type;
            skater.dragHengHeight = 0;
            skater.animationHelper = body.AddChild("Helper").Transform;
            skater.skateboard = body.Add<SortingMaterial_TRSK>(paint => paint.materials = [deck.Require<ModelRenderer>()]);
        });
    }
}
