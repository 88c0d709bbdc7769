namespace Mobbi.AirplaneAdventures;

/// <summary>Receives callbacks when the object enters, stays on or leaves the conveyor belt.</summary>
public interface ICanMoveOnConveyorBelt
{
    void HandleConveyorBeltEnter(HumanConveyorBelt conveyorBelt);

    /// <summary>Called every physics step while the object is on the conveyor belt.</summary>
    void HandleConveyorBeltStay(HumanConveyorBelt conveyorBelt);

    void HandleConveyorBeltExit(HumanConveyorBelt conveyorBelt);
}
