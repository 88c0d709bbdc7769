namespace Mobbi.AirplaneAdventures;

/// <summary>Somebody who minds stepping onto the moving walkway.</summary>
public interface ICanMoveOnConveyorBelt
{
    void HandleConveyorBeltEnter(HumanConveyorBelt conveyorBelt);

    /// <summary>In every physics step.</summary>
    void HandleConveyorBeltStay(HumanConveyorBelt conveyorBelt);

    void HandleConveyorBeltExit(HumanConveyorBelt conveyorBelt);
}
