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

    /// <summary>Width and height of the brick behind the picture.</summary>
    const float BrickSize = Size + .14f;

    static readonly Model brick = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(0, -BrickSize / 2, 0))
        {
            mesh.AddStandingBox(new(BrickSize, BrickSize, Thickness), edgeRadius: .09f);
            mesh.AddPegs(width: 2, depth: 1, BrickSize + Grid.Gap);
        }
    });

    public static CoverFlowView AddActivityRow(this Scene scene, Camera camera, MainMenu menu)
    {
        var view = AddRowView(scene, camera, menu);
        AddDragArea(scene);
        AddMenuScenery(scene, camera, view);
        return view;
    }

    static CoverFlowView AddRowView(Scene scene, Camera camera, MainMenu menu)
    {
        var row = scene.Add("Row");
        var layout = row.Add<CoverFlowLayout>();
        layout.sideAngles = 14;
        layout.pool = row.Add<CoverFlowCellPool>();
        var view = row.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = AddCell(scene);
        view.inputDragLayer = 1u << Layer;
        view.minDragAmount = .02f;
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
        return view;
    }

    static void AddDragArea(Scene scene)
    {
        var dragArea = scene.Add("Behind the row", new(0, 0, -.9f));
        dragArea.Layer = Layer;
        dragArea.Add<BoxCollider>().Size = new(24, 2.6f, .1f);
    }

    /// <summary>Adds the landscape, which moves with the carousel.</summary>
    static void AddMenuScenery(Scene scene, Camera camera, CoverFlowView view)
    {
        var land = scene.AddLand(camera);
        land.Add<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = LandscapeScroller.Speed;
        });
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
