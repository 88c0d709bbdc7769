using static Mobbi.OnTheRoad.CampObjects;
using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Builder for the camp props, which are initially packed in the caravan or on the car: the bed, the pot, the mugs, the stools and the
/// guitar.
/// </summary>
sealed class CampProps(SubScene scene, StopForTheNightSceneController camp)
{
    /// <summary>Height of the props on the caravan's floor, in toy units.</summary>
    const float CaravanFloorHeight = CaravanToys.FloorHeight + .1f;

    /// <summary>Packed and unpacked positions of a camp prop.</summary>
    /// <param name="PackedPoint">Attach point of the packed prop, in the caravan or on the car.</param>
    /// <param name="GroundPosition">Position of the prop on the ground after it has been unpacked.</param>
    /// <param name="Radius">Radius around the unpacked prop that the campers avoid, in units.</param>
    readonly record struct Placement(AttachPoint PackedPoint, Vector3 GroundPosition, float Radius);

    /// <summary>Adds all camp props, packed in the caravan or on the car.</summary>
    public void Build(SceneObject caravan)
    {
        const float StoolHeight = .84f;
        AddBed(caravan);
        var pot = AddPot(caravan);
        camp.campfire.pot = pot;
        var upperStool = AddStool(caravan, Palette.Leaf, StoolHeight, new(.35f, 0, .95f));
        var blueMug = AddMug(caravan, Palette.Sky, -2.2f, new(-.2f, 0, -.3f));
        var yellowMug = AddMug(caravan, Palette.Honey, -1, new(.65f, 0, -.8f));
        camp.bottomStool = AddStool(caravan, Palette.Plum, 0, new(3.85f, 0, .65f));
        camp.items = [pot, blueMug, yellowMug, upperStool, camp.bottomStool, camp.bed];
        ExtendTouchAreaDown(upperStool, StoolHeight);
        AddGuitar();
    }

    /// <summary>Adds the campers' bed, packed on the roof of the caravan, with a sleeping place for each camper.</summary>
    void AddBed(SceneObject caravan)
    {
        var packedPoint = AddAttachPoint(caravan, "Bed packing point", new(-.3f, CaravanToys.Height, .1f));
        camp.bed = AddProp<StopForTheNightProp>(CampToys.Bed, SFTNPropName.Bed, default,
            new(packedPoint, new(-2.45f, 0, .1f), Radius: 1.1f));
        camp.dulva.bedAttachPoint = AddSleepingPlace(-.97f);
        camp.lorvo.bedAttachPoint = AddSleepingPlace(.97f);

        AttachPoint AddSleepingPlace(float z)
        {
            var sleepingPlace = AddAttachPoint(camp.bed.Object, "Sleeping position", new(-.75f, .22f, z - .1f), yaw: 90);
            sleepingPlace.shouldTriggerSit = true;
            return sleepingPlace;
        }
    }

    StopForTheNightProp AddPot(SceneObject caravan)
    {
        var packedPoint = AddAttachPoint(caravan, "Pot packing point", new(1.9f, CaravanFloorHeight, -.5f));
        Placement placement = new(packedPoint, new(3.25f, 0, -.65f), Radius: .45f);
        return AddProp<StopForTheNightProp>(Toy.Pot(Palette.Poppy), SFTNPropName.Pot, HoldPosition.BothHands, placement);
    }

    StopForTheNightProp AddMug(SceneObject caravan, Colour colour, float shelfX, Vector3 groundPosition)
    {
        var packedPoint = AddAttachPoint(caravan, "Mug", new(shelfX, CaravanFloorHeight + 1.58f, .6f));
        Placement placement = new(packedPoint, groundPosition, Radius: .25f);
        var mug = AddProp<StopForTheNightProp>(Toy.Mug(colour), SFTNPropName.Mug, HoldPosition.RightHand, placement, scale: 1.7f);
        mug.Add<Drink>(static drink =>
        {
            drink.numDrinksRequiredToConsume = 2;
            drink.color1 = Palette.Cocoa;
            drink.color2 = Palette.Straw;
        });
        return mug;
    }

    StopForTheNightProp AddStool(SceneObject caravan, Colour colour, float packedHeight, Vector3 groundPosition)
    {
        var packedPoint = AddAttachPoint(caravan, "Stool", new(.2f, CaravanFloorHeight + packedHeight, -.3f));
        Placement placement = new(packedPoint, groundPosition, Radius: .4f);
        var stool = AddProp<StopForTheNightProp>(Toy.Stool(colour), SFTNPropName.Stool, default, placement);
        stool.SittingPoint = stool.Object.AddAttachPoints()[0];
        // The seats are turned towards the fire.
        stool.SittingPoint.Transform.Rotation = Angle.Euler(0, groundPosition.X < CampFireplace.Position.X ? 150 : 215, 0);
        return stool;
    }

    /// <summary>
    /// Extends the upper stool's touch area over the lower stool while the upper one is packed, because it must be unpacked first.
    /// </summary>
    static void ExtendTouchAreaDown(StopForTheNightProp upperStool, float stoolHeight)
    {
        var below = upperStool.Object.AddChild("Below", new(0, -stoolHeight, 0));
        below.Add<BoxCollider>(static box =>
        {
            box.Centre = new(0, .5f, 0);
            box.Size = new(1.6f, 1.1f, 1.6f);
        });
        upperStool.MobileHomeAttachPoint.OnItemAttached += (_, _) => below.IsActive = true;
        upperStool.MobileHomeAttachPoint.OnItemDetached += (_, _) => below.IsActive = false;
    }

    void AddGuitar()
    {
        Placement placement = new(camp.guitarCarAttachPoint, new(4.6f, 0, 1.4f), Radius: .4f);
        camp.guitar = AddProp<StopForTheNightGuitar>(Toy.Guitar(), SFTNPropName.Guitar, HoldPosition.BothHands, placement, scale: 1.1f);
        // The collider protrudes, so that the player can grab the guitar while a figure plays it.
        var collider = camp.guitar.Require<BoxCollider>();
        collider.Size = collider.Size with { Z = 1.1f };
    }

    /// <summary>Adds a prop that is initially packed.</summary>
    /// <param name="holdPosition">Hand or hands in which figures hold the prop.</param>
    T AddProp<T>(Toy design, SFTNPropName name, HoldPosition holdPosition, Placement placement, float scale = 1)
        where T : StopForTheNightProp, new()
    {
        var sceneObject = scene.Add(design, scale: scale);
        sceneObject.IsActive = false;
        var component = sceneObject.Add<T>(prop =>
        {
            prop.PropName = name;
            prop.holdPosition = holdPosition;
            prop.MobileHomeAttachPoint = placement.PackedPoint;
            prop.GroundAttachPoint = scene.AddMarker($"{design.Name} ground point", placement.GroundPosition, yaw: 0).Add<AttachPoint>();
            prop.Obstacle = AddObstacle(sceneObject, placement.Radius);
            prop.draggingPlane = new(0, 0, -.4f);
        });
        sceneObject.IsActive = true;
        return component;
    }
}
