using Mobbi.CreativeBuilding.Models;
using Toybox.Toys.Prizes;

namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    /// <summary>Size of the small panel, and of the arrows.</summary>
    const float PanelSize = 168, ArrowSize = 118;

    static readonly Picture again = Picture.Svg("""
        <svg viewBox='0 0 100 100'><circle cx='50' cy='50' r='44' fill='#489F6C'/><path d='M73 50A23 23 0 1 1 62 30' fill='none' stroke='#FFFAEE' stroke-width='10'
        stroke-linecap='round'/><path d='M54 14 80 27 57 45Z' fill='#FFFAEE' stroke='#FFFAEE' stroke-width='4' stroke-linejoin='round'/></svg>
        """, 512, 512);


    void Panel(FreeBuildLevelTransition view)
    {
        var root = Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        root.Rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy, 104, new(28, -24), new(0, 1)).Clicked += controller.NavigateHome;
        var catcher = root.Rect.Add("Anywhere").Fill().With<UiImage>(image => (image.Alpha, image.ReceivesTouches) = (0, false));

        var place = root.Rect.Add("Panel", new(PanelSize), new(-28, -24), new(1, 1));
        place.Pivot = new(.5f);
        place.AnchoredPosition = new(-28 - PanelSize / 2, -24 - PanelSize / 2);
        var card = place.With<UiImage>(image => image.ShowPlate(Palette.Honey));
        place.Add("Paper").Fill(new(11, 17, 11, 11)).With<UiImage>(
            image => (image.Picture, image.Slices, image.SliceScale, image.ReceivesTouches) =
                (UiPictures.Plate, UiPictures.PlateSlices, .3f, false));
        var picture = place.Add("Picture").Fill(new(18, 26, 18, 18))
            .With<UiImage>(image => (image.KeepsShape, image.ReceivesTouches) = (true, false));
        var stars = this.AddStarRow(levels.Length, Add<FreeBuildSceneCheck>());
        var panel = place.With<ReferencePanel>();
        (panel.freeBuildController, panel.freeBuildLevelTransition, panel.collectableObject) = (controller, view, stars);
        (panel.referencePanelImage, panel.referenceImage, panel.tapAnywhereMinimize) = (card, picture, catcher);
        (panel.revealClip, panel.toggleClip) = (Sound.Clip("panel_reveal"), Sound.Clip("MenuPanelSound"));
        panel.scaleAnimation = new((0, 0), (.45f, .14f), (.8f, -.03f), (1, 0));
        catcher.With<UiButton>().Clicked += panel.OnTap;
        panel.nextArrow = Arrow("Next arrow", 1, panel.RightArrowPointerDown, panel.RightArrowPointerUp);
        panel.nextArrow.With<Animator>(animator => animator.Controller = ThingMoves.NextArrow);
        panel.previousArrow = Arrow("Previous arrow", 0, panel.LeftArrowPointerDown, panel.LeftArrowPointerUp);
        (controller.starCollector, controller.mainCamera) = (stars, Find("Camera")!.Get<Camera>());
        place.With<UiButton>().Clicked += panel.OnTap;
        place.With<Beckoning>(beckoning => (beckoning.panel, beckoning.picture) = (panel, picture.Object));
        // The small picture is there from the beginning; when all is done, it becomes a button to build the last model again.
        var redo = place.With<RedoPuzzle>(redo => redo.redoImage = again);
        controller.OnStart += redo.HandlePuzzleStarted;
        stars.OnCelebrationComplete += redo.HandlePuzzleFinished;
        stars.OnCollectionComplete += () =>
        {
            if (controller.LevelComplete) redo.HandlePuzzleFinished();
        };
        place.Get<UiButton>()!.Clicked += redo.HandleClickedAtRedoBtn;

        SceneObject Arrow(string name, float side, Action down, Action up)
        {
            var colour = side == 0 ? Palette.Ocean : Palette.Leaf;
            var arrow = root.Rect.AddRoundButton(name, UiPictures.Arrow, colour, ArrowSize, new(22 - 44 * side, 20), new(side, .5f));
            if (side == 0) arrow.Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);
            var relay = arrow.Object.With<PointerRelay>();
            (relay.Down, relay.Up) = (_ => down(), _ => up());
            return arrow.Object;
        }
    }

    static Picture PortraitOf(ModelPlan plan)
    {
        return new Portrait { Width = 512, Yaw = 0, Pitch = 6, Margin = .08f, Dress = Stack }.Take();

        void Stack(SceneObject model)
        {
            foreach (var brick in plan.Bricks)
            {
                var look = model.Child(brick.Shape.Name, plan.PlaceOf(brick)).With<ModelRenderer>();
                look.Model = brick.Shape.Model;
                look.Colour = brick.Colour;
            }
        }
    }
}
