namespace Toybox;

/// <summary>Stage of the contact between two colliders. The first three stages each send an event with the same name.</summary>
enum ContactStage
{
    Enter,
    Stay,
    Exit,

    /// <summary>The contact has ended and is about to be removed. No more events are sent.</summary>
    Ended,
}
