using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain;

/// <summary>Adds the seasonal hidden-object game, with eggs at Easter and pumpkins at Halloween.</summary>
static class HuntSetup
{
    const int ItemCount = 5;
    const int BoxCount = 3;

    /// <summary>
    /// Distance between the camera and the canvas of the hidden-object game, in units. Close enough for the canvas to be in front of all
    /// models.
    /// </summary>
    const float CanvasDistance = 6;

    const string StarPath = "M64 8L81 45L121 50L91 77L99 117L64 97L29 117L37 77L7 50L47 45Z";

    static readonly Texture starTexture = Texture.FromSvg($"""
        <svg viewBox="0 0 128 128"><path d="{StarPath}" fill="#FFD22E" stroke="#EC8812"
        stroke-width="7" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);
    static readonly Texture emptyStarTexture = Texture.FromSvg($"""
        <svg viewBox="0 0 128 128"><path d="{StarPath}" fill="#25305C" fill-opacity=".28"
        stroke="#fff" stroke-opacity=".85" stroke-width="6" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);

    // Positions at which items are hidden, relative to a station. They are above the train and the riders on its roof.
    static readonly Vector3[] hidingPositions = [new(-3.6f, 3.6f, 2.4f), new(-.9f, 4, 2.7f), new(3.4f, 3.7f, 2.2f)];

    /// <summary>Adds the hidden-object game of a season. Has no effect in seasons without such a game.</summary>
    public static void AddHunt(this Scene scene, Train train, BuildingStation building, Seasons season)
    {
        if (season is not (Seasons.Easter or Seasons.Halloween)) return;
        bool isEaster = season == Seasons.Easter;
        Toy[] hiddenToys = isEaster ? GetEggs() : [Toy.PumpkinLantern()];

        var root = AddHuntCanvas(scene);
        var hunt = root.Add<SeasonalHuntController>();
        hunt.stations = train.stations;
        hunt.sounds = CreateSounds(root.Object);
        hunt.emptyCounterSprite = emptyStarTexture;
        hunt.activeCounterSprite = starTexture;
        hunt.fadeImage = root.Rect.AddChild("Dimmer").FillParent().Add<UiImage>(static dimmer => dimmer.Colour = Palette.Night);
        AddRow(scene, root.Rect, hunt, building);
        SceneObject[] surprises = isEaster ? [AddRabbit(scene)] : [AddGhost(scene), AddBats(scene)];
        AddBoxes(root.Rect, hunt, surprises);
        AddStar(root.Rect, hunt);
        if (isEaster) AddBunting(root.Rect, hunt);

        float itemSize = isEaster ? 1.2f : .74f;
        hunt.items = [.. Enumerable.Range(0, ItemCount).Select(i => AddItem(scene, hunt, hiddenToys[i % hiddenToys.Length], itemSize))];
        hunt.itemHider = [.. train.stations.SelectMany(station => hidingPositions.Select(position => AddHider(scene, station, position)))];
    }

    static Toy[] GetEggs() =>
    [
        Toy.PaintedEgg(Palette.Plum, Palette.Honey),
        Toy.PaintedEgg(Palette.Sky, Palette.Blossom),
        Toy.PaintedEgg(Palette.Lime, Palette.Poppy),
    ];

    static UiRoot AddHuntCanvas(Scene scene)
    {
        var root = scene.Add<UiRoot>(name: "Hunt");
        root.ReferenceSize = new(2048, 1536);
        root.HeightMatchWeight = 1;
        root.Camera = scene.MainCamera;
        root.PlaneDistance = CanvasDistance;
        return root;
    }

    static HuntSounds CreateSounds(SceneObject sceneObject) => new(sceneObject.Add<SoundSource>())
    {
        CollectableTap = Sound.GetClip("sparkle_found"),
        CollectableReveal = Sound.GetClip("item_reveal"),
        CollectablePop = Sound.GetClip("mobbi_pop"),
        StarReveal = Sound.GetClip("star_reveal"),
        StarCollect = [.. Enumerable.Range(1, ItemCount).Select(static i => Sound.GetClip($"star_collect_0{i}"))],
        ContainerReveal = TrainSounds.Book.GetClip("roll"),
        ContainerOpened = [.. Enumerable.Range(1, BoxCount).Select(static i => Sound.GetClip($"present_open_0{i}"))],
        KidCheer = Sound.GetClip("kids_cheer"),
    };

    static SeasonalHuntItem AddItem(Scene scene, SeasonalHuntController hunt, Toy toy, float size)
    {
        var sceneObject = scene.Add(toy.Name);
        var visual = scene.Add(toy, scale: size, parent: sceneObject.Transform);
        visual.DisableColliders();
        // Only a small part of the item is visible, so taps on the cloud in front of the item also count.
        sceneObject.AddTouchArea(new(1.1f, 1.5f, 1.6f), new(0, .25f, -.3f));
        return sceneObject.Add<SeasonalHuntItem>(item =>
        {
            item.picture = new Portrait(toy).CreateTexture();
            item.starContainer = hunt.starContainer;
            item.seasonalHuntController = hunt;
        });
    }

    // Adds a small cloud with a hiding place behind it.
    static SeasonalItemHider AddHider(Scene scene, TrainStation station, Vector3 position)
    {
        scene.Add(Toy.Cloud(), position, scale: .5f, parent: station.Transform, name: "Hiding place")
            .MakeCollidersTriggers().AddTapResponse(sound: "sfx_default_cloud_puff");
        return station.Object.AddChild("Hidden", position + new Vector3(.1f, .2f, .15f)).Add<SeasonalItemHider>();
    }

    // Adds the row of stars for the found items. It is hidden at the building station, where the brick menu takes its place.
    static void AddRow(Scene scene, UiRect canvas, SeasonalHuntController hunt, BuildingStation building)
    {
        var row = canvas.AddChild("Stars").FillParent();
        hunt.emptyCounterImages = [.. Enumerable.Range(0, ItemCount).Select(i =>
        {
            Vector2 position = new((i - (ItemCount - 1) / 2f) * 150, -40);
            return row.AddImage("Star", emptyStarTexture, new(130), position, new(.5f, 1));
        })];
        foreach (var slot in hunt.emptyCounterImages) slot.ReceivesTouches = false;
        scene.Add("Star hider").Add<TransitionMenuHider>(hider =>
        {
            hider.logic = TransitionMenuHider.Logic.HideAtStation;
            hider.targtStation = building;
            hider.menuRect = row;
        });
    }

    // Adds the large star that is shown when the player finds an item.
    static void AddStar(UiRect canvas, SeasonalHuntController hunt)
    {
        var rect = canvas.AddImage("Star of the find", starTexture, new(620)).Rect;
        rect.Transform.LocalScale = default;
        hunt.starContainer = rect.Add<StarContainer>(star =>
        {
            star.rectTransform = rect;
            star.itemImage = rect.AddImage("Find", starTexture, new(260), new(0, -12));
            foreach (var image in rect.GetAllInChildren<UiImage>()) image.ReceivesTouches = false;
            star.fadeImage = hunt.fadeImage;
            star.seasonalHuntController = hunt;
        });
    }

    // Adds the boxes with surprises, which roll in when all items have been found.
    static void AddBoxes(UiRect canvas, SeasonalHuntController hunt, SceneObject[] surprises)
    {
        Colour[] papers = [Palette.Poppy, Palette.Ocean, Palette.Leaf];
        hunt.rewardContainers = [.. papers.Select(AddBox)];

        SeasonalHuntRewardContainer AddBox(Colour paper, int index)
        {
            var rect = canvas.AddChild($"Box {index + 1}", new(340));
            rect.Add<UiImage>().Colour = RgbaColour.Clear;
            var box = rect.AddToy(Toy.Present(paper, Palette.Honey), scale: 250, new(0, -150, -60));
            return rect.Add<SeasonalHuntRewardContainer>(container =>
            {
                container.rectTransform = rect;
                container.animator = box.Require<Animator>();
                container.rewardGOs = surprises;
                container.seasonalHuntController = hunt;
            });
        }
    }

    static void AddBunting(UiRect canvas, SeasonalHuntController hunt)
    {
        var container = canvas.AddChild("Bunting").FillParent();
        container.Add<EasterBunting>(bunting =>
        {
            bunting.seasonalHuntController = hunt;
            bunting.flagLines =
            [
                AddFlagLine(side: 0, hiddenPosition: new(-350, 285)),
                AddFlagLine(side: .5f, hiddenPosition: new(0, 500)),
                AddFlagLine(side: 1, hiddenPosition: new(350, 285)),
            ];
        });

        (UiRect Flags, Vector2 HiddenPosition) AddFlagLine(float side, Vector2 hiddenPosition)
        {
            var flags = container.AddChild("Flags", new(10), default, new(side, 1));
            flags.AddToy(Toy.Bunting(width: 6), scale: 110, new(0, -40, -20));
            return (flags, hiddenPosition);
        }
    }

    static SceneObject AddRabbit(Scene scene) =>
        CreateTemplate(scene, Toy.Animal("rabbit"), static sceneObject => sceneObject.Add<Seasonal_Rabbit>(rabbit =>
        {
            rabbit.animator = sceneObject.Require<Animator>();
            rabbit.popUpClip = Sound.GetClip("boing_big");
            rabbit.rabbitClip = Sound.GetClip("rabbit_hop");
        }));

    static SceneObject AddGhost(Scene scene) =>
        CreateTemplate(scene, Toy.Animal("ghost"), static sceneObject => sceneObject.Add<Ghost>(ghost =>
        {
            ghost.popUpClip = Sound.GetClip("boing_big");
            ghost.moanClip = Sound.GetClip("ghost_moan");
        }));

    static SceneObject AddBats(Scene scene)
    {
        var flock = scene.Add("Bats");
        flock.IsActive = false;
        flock.Add<Bats>(bats =>
        {
            bats.batFlightClip = Sound.GetClip("bats_flutter");
            bats.bats = [.. Enumerable.Range(0, 5).Select(AddBat)];
        });
        return flock;

        Bat AddBat(int index)
        {
            var bat = scene.Add(Toy.Animal("bat"), new(.2f * (index - 2), 0, 0), yaw: 180, scale: .5f, flock.Transform);
            bat.Require<Animator>().SetBool("isFlying", true);
            bat.IsActive = false;
            return bat.DisableColliders().Add<Bat>();
        }
    }

    // Adds the inactive prefab of a surprise, from which the boxes create their surprises.
    static SceneObject CreateTemplate(Scene scene, Toy toy, Action<SceneObject> configure)
    {
        var sceneObject = scene.Add(toy, default, yaw: 180, scale: .8f);
        sceneObject.IsActive = false;
        configure(sceneObject.DisableColliders());
        return sceneObject;
    }
}
