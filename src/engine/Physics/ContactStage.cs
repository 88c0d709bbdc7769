namespace Toybox;

/// <summary>Stage of a contact between two colliders. The first three stages each send the event of the same name.</summary>
enum ContactStage
{
    Enter,
    Stay,
    Exit,

    /// <summary>The contact has ended and is about to be removed. No more events are sent.</summary>
    Ended,
}
