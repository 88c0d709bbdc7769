using Mobbi.UI;
using Toybox.Toys.Parts;

namespace Toybox.Game;

/// <summary>
/// Adds the carousel of activities to the main menu. Each activity is a picture on a brick, in front of a moving landscape.
/// </summary>
static class ActivityCarousel
{
    // Physics layer of the colliders with which the player drags the carousel.
    const int Layer = 7;

    const float Size = 1.44f;
    const float Thickness = .3f;

    static readonly Model brick = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(0, -Size / 2 - .07f, 0))
        {
            mesh.AddStandingBox(new(Size + .14f, Size + .14f, Thickness), edgeRadius: .09f);
            mesh.AddPegs(width: 2, depth: 1, Size + .14f + Grid.Gap);
        }
    });

    public static CoverFlowView AddActivityRow(this Scene scene, Camera camera, MainMenu menu)
    {
        var flow = scene.Add("Row");
        var layout = flow.Add<CoverFlowLayout>();
        layout.sideAngles = 14;
        layout.pool = flow.Add<CoverFlowCellPool>();
        var view = flow.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = AddCell(scene);
        view.inputDragLayer = 1u << Layer;
        view.minDragAmount = .02f;
        view.data = [.. Catalogue.All.Where(static entry => !entry.isPuzzle).Select(entry => new MainMenuCoverFlowCell.CoverFlowCellData
        {
            model = entry, mainMenu = menu, Sprite = Assets.Get<Texture>(entry.ImagePath),
        })];
        flow.Add<CarouselSetup>(setup =>
        {
            setup.coverFlowView = view;
            setup.coverFlowLayout = layout;
        });
        layout.SetCurrentIndex(CarouselSetup.LastMenuIndex, doNotify: false);

        var ground = scene.Add("Behind the row", new(0, 0, -.9f));
        ground.Layer = Layer;
        ground.Add<BoxCollider>().Size = new(24, 2.6f, .1f);

        var land = scene.AddLand(camera);
        land.Add<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = LandscapeScroller.Speed;
        });
        return view;
    }

    static MainMenuCoverFlowCell AddCell(Scene scene)
    {
        var sceneObject = scene.Add("Activity");
        sceneObject.IsActive = false;
        sceneObject.Layer = Layer;
        var cell = sceneObject.Add<MainMenuCoverFlowCell>();
        sceneObject.Add<BoxCollider>().Size = new(Size + .2f, Size + .3f, Thickness);
        var body = sceneObject.AddChild("Brick");
        body.Add<IdlePulse>();
        body.Add<ModelRenderer>(renderer =>
        {
            renderer.Model = brick;
            renderer.Colour = Palette.Honey;
        });
        var picture = body.AddChild("Picture", new(0, 0, -Thickness / 2 - .02f));
        cell.spriteRenderer = picture.Add<SpriteRenderer>();
        cell.spriteRenderer.Size = new(Size);
        var egg = body.AddChild("Coming", new(.56f, -.52f, -Thickness / 2 - .08f));
        egg.Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = Assets.Get<Texture>("Pictures/Egg");
            sprite.Size = new(.5f);
            sprite.SortingOrder = 1;
        });
        cell.comingSoon = egg;
        return cell;
    }
}
