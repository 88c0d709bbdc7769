using Mobbi.CreativeBuilding.Models;
using Mobbi.UI;
using Quillmark.Core;

namespace Mobbi.CreativeBuilding;

/// <summary>Free building scene on a town square, with a menu of bricks, and a vacuum cleaner that removes them.</summary>
sealed class FreeScene : Scene
{
    /// <summary>X coordinate of the base plate's centre, in units. Left of the centre of the view, to leave space for the menu.</summary>
    const float BaseX = -1.6f;

    /// <summary>Textures of the numbers 1 to 10, for printing on bricks.</summary>
    static readonly Texture[] numberTextures = [.. Enumerable.Range(1, 10).Select(static number =>
        Texture.FromDrawing(width: 128, height: 128, canvas => canvas.Draw($"{number}", 64, 0, size: 92, Palette.Night)))];

    protected override void Build()
    {
        IsIsolated = true;
        var building = Add<FreeBuilding>(name: "Building");
        building.PrepareForCharacters();
        building.zoom = AddCamera();
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        building.AnchoredKiroBricks.Add(AddBase());
        building.exampleBricks = CreateFirstBricks();
        building.characters =
        [
            building.AddPerson(Add(Toy.RoundPerson(Characters.Builder), new(-6.4f, 0, BuildingCharacters.WalkZ), yaw: 150)),
            BuildingCharacters.AddPet(Add(Toy.Animal("puppy"), new(1.7f, 0, BuildingCharacters.WalkZ), yaw: 215)),
            building.AddPerson(Add(Toy.RoundPerson(Characters.Mei), new(3.4f, 0, BuildingCharacters.WalkZ), yaw: 210)),
        ];
        Add<CrowdAvoidance>();
        Add<TouchFeedback>();
        AddSquare();

        AddButtons(building);

        this.AddMusic("tower");
        Add("Ambience").AddSoundLoop("ambience_city").PlaysOnStart = true;
        Add("Play clock").AddPlayTimer(CreativeBuildingSet.Free).startsAutomatically = true;
    }

    CameraZoomController AddCamera()
    {
        var camera = Add("Camera wrapper", new(0, 6.6f, -20.6f)).AddChild("Camera", new(0, .6f, -.8f), new(9, 0, 0)).Add<Camera>();
        MainCamera = camera;
        camera.IsMain = true;
        camera.FocusRange = new(12, 44);
        return camera.Add<CameraZoomController>();
    }

    KiroBrick AddBase()
    {
        var shape = BasePlates.Create(BasePlates.AddGarden, pegs: 16, layers: 2);
        var colour = Palette.Leaf.Mix(Palette.Lime, .4f);
        var basePlate = Add(new BuildingBrick<FreeBuildBasePlate>(shape, colour), new(BaseX, 0, 0), name: "Base")
            .Require<FreeBuildBasePlate>();
        basePlate.Interactable = false;
        basePlate.AddSeats(shape, shape.Pegs);
        return basePlate;
    }

    List<KiroBrick> CreateFirstBricks()
    {
        if (FreeBuilding.SavedBricks.Count == 0) return [.. BrickBox.ExampleModel.Bricks.Select(CreateExampleBrick)];
        return [.. FreeBuilding.SavedBricks.Select(saved => saved.ApplyTo(CreateBrick(saved.Shape, Palette.Milk)))];
    }

    KiroBrick CreateExampleBrick(BrickPlan brick)
    {
        var position = BrickBox.ExampleModel.GetPosition(brick);
        return BrickBox.CreateBrick(this, brick.Shape, brick.Colour, position + new Vector3(BaseX, 2 * Grid.LayerHeight, 0));
    }

    KiroBrick CreateBrick(BrickShape shape, Colour colour)
    {
        var brick = BrickBox.CreateBrick(this, shape, colour);
        if (shape != BrickBox.NumberBrick) return brick;
        var numberVoice = brick.Add<NumberCallBlock>();
        numberVoice.soundSource = numberVoice.Add<SoundSource>();
        numberVoice.numberTextures = numberTextures;
        return brick;
    }

    void AddSquare()
    {
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Morning;
        zone.ShadowBounds = new(new(-18, -1, -6), new(18, 18, 12));
        Add(new StreetBackdrop { SquarePaving = Pattern.Slabs(new(0xE8D8C0)), Width = 130, HousesZ = 20, KerbZ = 15 });
        Add(Toy.Crane(), new(-13.5f, 0, 13), yaw: 110, scale: .9f).MakeCollidersTriggers().AddTapResponse(sound: "truck_horn");
        Add(Toy.Tree(), new(8, 0, 13), scale: 1.1f).MakeCollidersTriggers().AddTapResponse(sound: "leaves_rustle");
        Add(Toy.Wheelbarrow(), new(-5.4f, 0, 7), yaw: 60).MakeCollidersTriggers().AddTapResponse(sound: "wheelbarrow_rattle");
        Add(Toy.Sun(), new(3.2f, 11.3f, 34), scale: 1.1f).AddTapResponse(sound: "sun_sparkle");
    }

    void AddButtons(FreeBuilding building)
    {
        var root = Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        root.AddHomeButton(static () => ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand());
        root.AddSceneSwitchButton(CreativeBuildingSet.PuzzlesName, Duck.Plan.AddRenderers);
        // Add the menu last, because its many pictures would delay the one on the button above.
        AddMenu(root.Rect, building);
    }

    void AddMenu(UiRect screen, FreeBuilding building)
    {
        var menu = new BrickMenu(screen, CreateBrick);
        BrickMenuItem[] items = [.. BrickBox.Shapes.Select(CreateItem)];
        var hint = menu.AddSideBar<AlternatingColorBrickUIElement, DragOutController>(items).Add<MenuHint>();
        hint.building = building;
        hint.aSource = building.aSource;
        hint.promptClip = Sound.GetClip("brick_prompt");
        hint.brickUIElements = menu.Buttons;
        foreach (var button in menu.Buttons) button.dropSound = "brick_whoosh";
        building.menuHint = hint;
        menu.AddVacuumButton(building, new(-BrickMenu.SideBarWidth - 20, -24)).Clicked += building.Reset;

        static BrickMenuItem CreateItem(BrickShape shape, int index)
        {
            if (shape == BrickBox.NumberBrick) return new(shape, [Palette.Honey], numberTextures);
            return new(shape, [.. BrickBox.GetColours(index)]);
        }
    }
}
