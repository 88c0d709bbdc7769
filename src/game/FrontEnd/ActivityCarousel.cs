using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Main menu carousel of activities, in front of a scrolling landscape.</summary>
static class ActivityCarousel
{
    /// <summary>Physics layer of the carousel's drag colliders.</summary>
    public const int Layer = 7;

    public static CoverFlowView AddActivityCarousel(this Scene scene, Camera camera, MainMenu menu)
    {
        var row = scene.Add("Row");
        var layout = row.Add<CoverFlowLayout>();
        layout.sideAngles = 14;
        layout.pool = row.Add<CoverFlowCellPool>();
        var view = row.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = ActivityCell.AddTemplate(scene);
        view.inputDragLayer = 1u << Layer;
        view.minDragAmount = .02f;
        // Small children make short swipes: an eighth of the screen width is enough to reach the next activity.
        view.dragSpeed = 4.5f;
        view.data = [.. Catalogue.All.Where(static entry => !entry.isPuzzle).Select(entry => new MainMenuCoverFlowCell.CoverFlowCellData
        {
            model = entry, mainMenu = menu, Sprite = Assets.Get<Texture>(entry.ImagePath),
        })];
        row.Add<CarouselSetup>(setup =>
        {
            setup.coverFlowView = view;
            setup.coverFlowLayout = layout;
        });
        layout.SetCurrentIndex(CarouselSetup.LastMenuIndex, doNotify: false);
        AddDragArea(scene);
        AddLandscape(scene, camera, view);
        return view;
    }

    // Adds an invisible collider behind the activities, so that the carousel can also be dragged between them.
    static void AddDragArea(Scene scene)
    {
        var dragArea = scene.Add("Carousel drag area", new(0, 0, -.9f));
        dragArea.Layer = Layer;
        dragArea.Add<BoxCollider>().Size = new(24, 2.6f, .1f);
    }

    static void AddLandscape(Scene scene, Camera camera, CoverFlowView view)
    {
        var land = scene.AddLand(camera);
        land.Add<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = LandscapeScroller.Speed;
        });
    }
}
