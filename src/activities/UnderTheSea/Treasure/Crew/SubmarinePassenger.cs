namespace Mobbi.UnderTheSea;

/// <summary>Implemented by characters that wait on the pier and can travel in the submarine.</summary>
public interface SubmarinePassenger
{
    bool Interactable { get; set; }

    void DragAttachedToSubmarine();

    void ReleasedInSubmarine();

    void DragDetachedFromSubmarine();

    void DragAttachedToPier();

    void ReleasedOnPier();

    void DragDetachedFromPier();

    /// <summary>Makes the passenger greet the player and then jump into the submarine, to demonstrate how to board it.</summary>
    void GreetAndBoard();

    void HappyReaction();
}
