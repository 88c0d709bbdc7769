using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>Place that characters can go to, such as a counter, a bath or a machine. Can have a peg for an item.</summary>
public class Station : Component
{
    /// <summary>
    /// Floor marker for the position and rotation of characters at the station. If null, the station's own transform is used.
    /// </summary>
    public Transform? FloorMark;

    /// <summary>Peg for an item at the station, or null if the station accepts no items.</summary>
    public BaseSnapPeg? StationPeg;

    /// <summary>Transform where characters stand: the floor mark or, if there is none, the station itself.</summary>
    public Transform StandingPlace => FloorMark.AliveOrNull() ?? Transform;

    public event StationAndComplexCharacterEvent? OnCharacterArrive;

    public event StationAndSceneObjectEvent? OnItemAssign;

    /// <summary>Raises <see cref="OnCharacterArrive"/>. Call this when a character has reached the station's floor mark.</summary>
    public virtual void CharacterReachedFloorMark(ComplexCharacter character) => HandleCharacterArrive(character);

    /// <summary>Attaches an item to the station's peg. Has no effect if there is no peg.</summary>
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
