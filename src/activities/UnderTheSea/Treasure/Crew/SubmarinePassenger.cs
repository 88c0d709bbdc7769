namespace Mobbi.UnderTheSea;

/// <summary>Character that waits on the pier and can travel in the submarine.</summary>
public interface SubmarinePassenger
{
    bool Interactable { get; set; }

    void DragAttachedToSubmarine();

    void ReleasedInSubmarine();

    void DragDetachedFromSubmarine();

    void DragAttachedToPier();

    void ReleasedOnPier();

    void DragDetachedFromPier();

    /// <summary>Makes the passenger greet the player and hop into the submarine, as a prompt that shows how to board.</summary>
    void GreetAndBoard();

    void HappyReaction();
}
