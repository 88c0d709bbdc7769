using static Mobbi.Treehouse.SkatingPath_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Skate park sub-scene at noon, with a half-pipe between two large tree trunks and a flag on each side.</summary>
sealed class SkateScene : TreehouseSubScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5.4f, -12.8f), new(0, 3.15f, .6f));
        SetSoundscape(tune: null, ambience: "park_ambient");
        var park = AddController<SceneController_TRSK>();
        SetSkateboardColours(park);
        Add(new LandBackdrop(Pattern.Plain(new(0xCBEAA6)), Skyline.Trees(new(0x9BD3A2), new(0xC4E8DA))));
        AddToyRoot("Half-pipe").AddRenderer(SkateModels.Pipe);
        park.pathsManager = SkateLanes.AddTo(this);
        AddLimits(park);
        (park.leftSortingRegion, park.leftSkaterRespawn) = SkateDeck.AddTo(this, PathSide.Left);
        (park.rightSortingRegion, park.rightSkaterRespawn) = SkateDeck.AddTo(this, PathSide.Right);
        AddTrees();
        OwlHut.AddTo(this);
        park.radio = OwlHut.AddRadio(this);
        park.magicWindow = OwlHut.AddShutter(this);
        park.rounds = Skaters.AddRounds(this);
        // Places the confetti cannons in front of the decks, and not inside them.
        using var ahead = WithOrigin(new(0, HalfPipe.DeckHeight, HalfPipe.FrontZ - .5f));
        park.confetti = AddConfettiCannons();
    }

    static void SetSkateboardColours(SceneController_TRSK park)
    {
        park.redColor = new(0xF0453C);
        park.blueColor = new(0x2F80ED);
        park.yellowColor = new(0xFFC928);
        park.greenColor = new(0x3DB54A);
    }

    /// <summary>Adds markers for the half-pipe's lips, and the drag limits for skaters.</summary>
    void AddLimits(SceneController_TRSK park)
    {
        park.leftBorder = AddMarker("Left edge", new(-HalfPipe.LipX, HalfPipe.DeckHeight, 0));
        park.leftBoundry = AddMarker("Left end", new(-4.45f, 0, 0));
        park.rightBorder = AddMarker("Right edge", new(HalfPipe.LipX, HalfPipe.DeckHeight, 0));
        park.rightBoundry = AddMarker("Right end", new(4.45f, 0, 0));
    }

    void AddTrees()
    {
        AddToyRoot("Trees").AddRenderer(SkateModels.Trees);
        Add(Toy.Bunting(width: 12), new(0, 5.1f, 4.3f)).AddTapResponse(sound: "sfx_paper_rustle");
    }
}
