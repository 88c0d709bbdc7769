namespace Mobbi.UnderTheSea;

/// <summary>Somebody who waits on the pier and rides in the submarine.</summary>
public interface SubmarinePassenger
{
    bool Interactable { get; set; }

    void DragAttachedToSubmarine();

    void ReleasedInSubmarine();

    void DragDetachedFromSubmarine();

    void DragAttachedToPier();

    void ReleasedOnPier();

    void DragDetachedFromPier();

    /// <summary>Greets the child, and shows how one gets in.</summary>
    void GreetAndBoard();

    void HappyReaction();
}
