using System.Numerics;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Test helpers that open the train yard, and build a train there with simulated touches.</summary>
static class YardBuilding
{
    /// <summary>Height at which bricks rest on the base plate of a carriage, in units.</summary>
    public const float DeckHeight = Grid.LayerHeight;

    /// <summary>Horizontal distance of a seat from the middle of the carriage's base plate, in units.</summary>
    public const float SeatOffset = TrainBrick.SeatOffset;

    public static BrickBuildingController_MKTR Building => BrickBuildingController_MKTR.Instance!;

    public static List<BuildComponentProp_MKTR> BuiltBricks => [.. Building.AnchoredBricks.OfType<BuildComponentProp_MKTR>()];

    // Point in the air in front of the train, too far away for a dropped brick to snap onto a cart.
    public static Vector3 PointInFrontOfTrain => GetPointOnCart(1, -6, 4);

    public static SceneController_MKTR GetStation(this PlaySession play) => play.Find<SceneController_MKTR>("Make your train");

    public static BrickBuildingUI_MKTR GetPanel(this PlaySession play) => play.GetStation().brickBuildingUI!;

    public static TSG_Tottle GetConductor(this PlaySession play) => play.GetStation().quennaTottle!;

    public static bool IsDoneButtonShown(this PlaySession play) => play.GetPanel().buildingCompleteButton!.Rect.AnchoredPosition.Y > 0;

    public static Vector3 GetPointOnCart(int cart, float x, float y = DeckHeight) =>
        Train.trainCarts[cart].Transform.Position + new Vector3(x, y, 0);

    public static BuildComponentProp_MKTR FindBrick(string name) =>
        BuiltBricks.Last(brick => brick.Name.StartsWith(name, StringComparison.Ordinal));

    /// <summary>Opens the train yard, and waits until the player can drag the first brick, a boiler for the engine.</summary>
    public static PlaySession OpenAtFirstBoiler() => OpenTrainSet().Wait(6);

    /// <summary>
    /// Opens the train yard, puts the first boiler on the engine, and waits until the first carriage has arrived and the conductor sits
    /// behind the boiler.
    /// </summary>
    public static PlaySession OpenAtFirstCarriage()
    {
        var play = OpenAtFirstBoiler().DragBrick(Building.LooseBricks[0], GetPointOnCart(0, .8f, 1.4f));
        return play.WaitUntil(() => play.GetConductor() is { IsAttached: true, IsIdle: true });
    }

    /// <summary>Drags a brick by its middle to a target, and holds it there briefly before releasing it.</summary>
    public static PlaySession DragBrick(this PlaySession play, Component piece, Vector3 to)
    {
        return play.Touch(piece.Transform.Position + new Vector3(0, .5f, 0)).MoveTo(to).Wait(.3f).Lift().Wait(.1f);
    }
}
