using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

/// <summary>Test scene with a brick menu, and a base plate for a building of up to five bricks.</summary>
sealed class BuildingRoom : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 3, -20), name: "Camera").IsMain = true;
        Add("Floor", new(0, -.5f, 0)).Add<BoxCollider>().Size = new(40, 1, 20);
        var plate = Add(new BuildingBrick<KiroBrick>(BrickShape.Brick(width: 8, layers: 1), Palette.Leaf)).Get<KiroBrick>()!;
        plate.isBase = true;
        var building = Add<BrickBuilding>(name: "Building");
        building.AnchoredKiroBricks.Add(plate);
        building.InvitationToPlayComplete = true;
        building.brickLimit = 5;
        var canvas = Add<UiRoot>(name: "Canvas");
        canvas.ReferenceSize = new(1280, 720);
        var menu = new BrickMenu(canvas.Rect, (shape, colour) =>
        {
            var brick = Add(new BuildingBrick<KiroBrick>(shape, colour)).Get<KiroBrick>()!;
            shape.AddAttachPoints(brick);
            return brick;
        });
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(
            [new(BrickShape.Brick(2), [Palette.Poppy, Palette.Sky]), new(BrickShape.Arch(), Palette.Honey)]);
        menu.AddVacuumButton(building, new(-20, -24)).Clicked += building.Reset;
    }
}
