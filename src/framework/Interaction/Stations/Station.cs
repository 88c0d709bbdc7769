using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>Destination for characters, on which an item can be put, such as a counter, a bath or a machine.</summary>
public class Station : Component
{
    /// <summary>
    /// Marker for the position and rotation of characters at the station. If null, the transform of the station itself is used.
    /// </summary>
    public Transform? FloorMark;

    /// <summary>Peg to which an item can be attached, or null if the station accepts no items.</summary>
    public BaseSnapPeg? StationPeg;

    /// <summary>Transform at which characters stand: the floor mark, or the station itself if it has no floor mark.</summary>
    public Transform StandingPlace => FloorMark.AliveOrNull() ?? Transform;

    public event StationAndComplexCharacterEvent? OnCharacterArrive;

    public event StationAndSceneObjectEvent? OnItemAssign;

    /// <summary>Raises <see cref="OnCharacterArrive"/>. Call this when a character has reached the floor mark.</summary>
    public virtual void CharacterReachedFloorMark(ComplexCharacter character) => HandleCharacterArrive(character);

    /// <summary>Attaches an item to the station's peg.</summary>
    public virtual void AssignItem(SceneObject item)
    {
        if (!StationPeg.IsAlive()) return;
        var snappable = item.Get<ISnappable>();
        if (snappable?.SnapHole is not null) StationPeg.Attach(snappable);
        item.Transform.Parent = StationPeg.Transform;
        item.Transform.LocalPosition = default;
        item.Transform.LocalRotation = Quaternion.Identity;
        HandleItemAssign(item);
    }

    /// <summary>Called when a dragged item snaps to the station. Has no effect by default.</summary>
    public virtual void DragAttachItem(SceneObject item) { }

    public virtual void DragDetachItem(SceneObject item) { }

    protected virtual void HandleItemAssign(SceneObject item) => OnItemAssign?.Invoke(this, item);

    protected virtual void HandleCharacterArrive(ComplexCharacter character) => OnCharacterArrive?.Invoke(this, character);
}
