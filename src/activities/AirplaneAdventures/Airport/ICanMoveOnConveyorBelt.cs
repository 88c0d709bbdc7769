namespace Mobbi.AirplaneAdventures;

/// <summary>Interface for components that are notified when they enter, stay on or leave the conveyor belt.</summary>
public interface ICanMoveOnConveyorBelt
{
    void HandleConveyorBeltEnter(HumanConveyorBelt conveyorBelt);

    /// <summary>Called in each physics step while this object is on the conveyor belt.</summary>
    void HandleConveyorBeltStay(HumanConveyorBelt conveyorBelt);

    void HandleConveyorBeltExit(HumanConveyorBelt conveyorBelt);
}
