using Mobbi.UI;
using Toybox.Toys.Parts;

namespace Toybox.Game;

/// <summary>The row of activities, each a picture on a brick, and the land that drifts by behind it.</summary>
static class ActivityRow
{
    // The layer on which drags of the row begin.
    const int Layer = 7;

    const float Size = 1.44f, Thick = .3f;

    static readonly Model brick = Model.Of(static b =>
    {
        using (b.At(0, -Size / 2 - .07f, 0))
        {
            b.Block(new(Size + .14f, Size + .14f, Thick), .09f);
            b.Pegs(2, 1, Size + .14f + Grid.Gap);
        }
    });

    public static CoverFlowView AddActivityRow(this Scene scene, Camera eye, MainMenu menu)
    {
        var flow = scene.Add("Row");
        var layout = flow.With<CoverFlowLayout>();
        layout.sideAngles = 14;
        layout.pool = flow.With<CoverFlowCellPool>();
        var view = flow.With<CoverFlowView>();
        view.inputCamera = eye;
        view.layout = layout;
        view.template = AddCell(scene);
        view.inputDragLayer = 1u << Layer;
        view.minDragAmount = .02f;
        view.data = [.. Catalogue.All.Where(static entry => !entry.isPuzzle).Select(entry => new MainMenuCoverFlowCell.CoverFlowCellData
        {
            model = entry, mainMenu = menu, Sprite = Assets.Get<Picture>(entry.ImagePath),
        })];
        flow.With<CarouselSetup>(setup =>
        {
            setup.coverFlowView = view;
            setup.coverFlowLayout = layout;
        });
        layout.SetCurrentIndex(CarouselSetup.LastMenuIndex, false);

        var ground = scene.Add("Behind the row", new(0, 0, -.9f));
        ground.Layer = Layer;
        ground.With<BoxCollider>().Size = new(24, 2.6f, .1f);

        var land = scene.AddLand(eye);
        land.With<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = Drift.Speed;
        });
        return view;
    }

    static MainMenuCoverFlowCell AddCell(Scene scene)
    {
        var thing = scene.Add("Activity");
        thing.IsActive = false;
        thing.Layer = Layer;
        var cell = thing.With<MainMenuCoverFlowCell>();
        thing.With<BoxCollider>().Size = new(Size + .2f, Size + .3f, Thick);
        var body = thing.Child("Brick");
        body.With<Breathe>();
        body.With<ModelRenderer>(look =>
        {
            look.Model = brick;
            look.Colour = Palette.Honey;
        });
        var picture = body.Child("Picture", new(0, 0, -Thick / 2 - .02f));
        cell.spriteRenderer = picture.With<SpriteRenderer>();
        cell.spriteRenderer.Size = new(Size);
        var egg = body.Child("Coming", new(.56f, -.52f, -Thick / 2 - .08f));
        egg.With<SpriteRenderer>(sprite =>
        {
            sprite.Picture = Assets.Get<Picture>("Pictures/Egg");
            sprite.Size = new(.5f);
            sprite.SortingOrder = 1;
        });
        cell.comingSoon = egg;
        return cell;
    }
}
