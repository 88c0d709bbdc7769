using Mobbi;
using Mobbi.Test;

namespace Toybox.Examples;

/// <summary>
/// Developer sandbox for stations: a cook walks to wherever the floor is tapped, and carries a banana between two stations.
/// </summary>
sealed class StationSandbox : SubScene
{
    const float FrontZ = -1.5f;

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var hint = this.AddHint("Tap the floor and he walks there. At a stump he takes the banana, or puts it down.");
        hint.IsActive = false;
        Add<TestController>().handWashingUICanvas = hint;
        Add<WalkArea>().Outline = [new(-10, -4), new(10, -4), new(10, 8), new(-10, 8)];

        var cook = AddCook();

        var controller = Add<ExampleActivityController>();
        BaseSnapPeg[] pegs = [AddStation("Left station", -5), AddStation("Right station", 5)];
        AddBanana(pegs, cook);

        AddAttributeTest();

        BaseSnapPeg AddStation(string name, float x)
        {
            var stump = Add(Toy.Stump(), new(x, 0, FrontZ), name: name);
            var station = stump.Add<Station>();
            station.FloorMark = stump.AddChild("Floor mark", new(0, 0, 1.8f), new(0, 180, 0)).Transform;
            station.StationPeg = stump.AddChild("Peg", new(0, .84f, 0)).Add<BaseSnapPeg>();
            station.OnCharacterArrive += controller.ExampleCharacterReachedStation;
            stump.Add<PointerRelay>().Down = _ => cook.GoToStation(station);
            return station.StationPeg;
        }
    }

    ComplexCharacter AddCook()
    {
        var body = Add(Toy.RoundPerson(Characters.Cook), new(0, 0, 1), yaw: 180, name: "Cook");
        body.Add<Walker>();
        var cook = body.AddCharacter<ComplexCharacter>();
        cook.dragZPos = FrontZ;
        cook.ItemHoldParent = body.Require(HoldSockets.BothHands).Transform;
        cook.snapRefTransform = body.AddChild("Chest", new(0, 1.1f, 0)).Transform;
        Find("Floor")!.Add<TapFloorNav>().character = cook;
        return cook;
    }

    void AddAttributeTest()
    {
        var fields = Add("Fields");
        var test = fields.Add<AttributeTest>();
        test.interfaceType = fields.Add<TestComponent>();
        test.publicNotNullTransform = fields.Transform;
    }

    void AddBanana(BaseSnapPeg[] pegs, ComplexCharacter cook)
    {
        var sceneObject = Add(Toy.Banana(), parent: pegs[0].Transform, name: "Banana");
        var banana = sceneObject.Add<ExampleBanana>();
        banana.holdInHandsRef = sceneObject.AddChild("Grip", new(0, .2f, 0)).Transform;
        banana.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        pegs[0].Attach(banana);

        var item = sceneObject.Add<DraggableItem>();
        item.snapPegs = [.. pegs];
        item.snapHole = banana.SnapHole;
        item.snappableItem = banana;
        item.snapToCharacters = [cook];
        item.draggingPlane = new(0, 0, FrontZ);
        item.onDragUpdate += banana.HandleDragUpdate;
        // Makes the item a child of its peg, because a station looks for items there.
        item.onAttachedToPeg += peg => sceneObject.Transform.Parent = peg.Transform;
        item.onRemovedFromPeg += _ => sceneObject.Transform.Parent = null;
    }
}
