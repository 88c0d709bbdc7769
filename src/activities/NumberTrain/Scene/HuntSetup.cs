using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain;

/// <summary>Adds the seasonal hidden-object game, with eggs at Easter and pumpkins at Halloween.</summary>
static class HuntSetup
{
    public const int ItemCount = 5;

    const int BoxCount = 3;

    /// <summary>
    /// Distance between the camera and the hidden-object game's canvas, in units. Short enough to keep the canvas in front of all models.
    /// </summary>
    const float CanvasDistance = 6;

    // Positions at which items are hidden, relative to a station. They are above the train and the riders on its roof.
    static readonly Vector3[] hidingPositions = [new(-3.6f, 3.6f, 2.4f), new(-.9f, 4, 2.7f), new(3.4f, 3.7f, 2.2f)];

    /// <summary>Adds the hidden-object game of a season. Has no effect in seasons without such a game.</summary>
    public static void AddHunt(this Scene scene, Train train, BuildingStation building, Seasons season)
    {
        if (HuntTheme.ForSeason(season) is not { } theme) return;

        var root = AddHuntCanvas(scene);
        var hunt = root.Add<SeasonalHuntController>();
        hunt.stations = train.stations;
        hunt.sounds = CreateSounds(root.Object);
        hunt.emptyCounterSprite = HuntStars.EmptyStar;
        hunt.activeCounterSprite = HuntStars.FullStar;
        hunt.fadeImage = root.Rect.AddChild("Dimmer").FillParent().Add<UiImage>(static dimmer => dimmer.Colour = Palette.Night);
        root.Rect.AddStarRow(hunt, building);
        root.Rect.AddBoxes(hunt, theme.AddSurprises(scene));
        root.Rect.AddLargeStar(hunt);
        if (theme.HasBunting) root.Rect.AddBunting(hunt);

        var hiddenToys = Enumerable.Range(0, ItemCount).Select(i => theme.HiddenToys[i % theme.HiddenToys.Length]);
        hunt.items = [.. hiddenToys.Select(toy => AddItem(scene, hunt, toy, theme.ToySize))];
        hunt.itemHider = [.. train.stations.SelectMany(station => hidingPositions.Select(position => AddHider(scene, station, position)))];
    }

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
        ItemTap = Sound.GetClip("sparkle_found"),
        ItemReveal = Sound.GetClip("item_reveal"),
        ItemPop = Sound.GetClip("mobbi_pop"),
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
}
