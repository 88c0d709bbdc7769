using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>A place that people walk to and where a thing can be put: a counter, a bath, a machine.</summary>
public class Station : Component
{
    /// <summary>Where who arrives stands, turned as he should be.</summary>
    public Transform? FloorMark;

    /// <summary>Where things sit. Without one it takes none.</summary>
    public BaseSnapPeg? StationPeg;

    /// <summary>The floor mark, or the station itself if it has none.</summary>
    public Transform StandingPlace => FloorMark.OrNull() ?? Transform;

    public event StationAndComplexCharacterEvent? OnCharacterArrive;

    public event StationAndSceneObjectEvent? OnItemAssign;

    /// <summary>For the character, once it stands on the floor mark.</summary>
    public virtual void CharacterReachedFloorMark(ComplexCharacter character) => HandleCharacterArrive(character);

    /// <summary>Puts a thing on the peg.</summary>
    public virtual void AssignItem(SceneObject item)
    {
        if (!StationPeg.IsAlive()) return;
        if (item.Get<ISnappable>() is { SnapHole: not null } snappable) StationPeg.Attach(snappable);
        item.Transform.Parent = StationPeg.Transform;
        item.Transform.LocalPosition = default;
        item.Transform.LocalRotation = Quaternion.Identity;
        HandleItemAssign(item);
    }

    /// <summary>A thing is being dragged onto the station.</summary>
    public virtual void DragAttachItem(SceneObject item) { }

    public virtual void DragDetachItem(SceneObject item) { }

    protected virtual void HandleItemAssign(SceneObject go) => OnItemAssign?.Invoke(this, go);

    protected virtual void HandleCharacterArrive(ComplexCharacter character) => OnCharacterArrive?.Invoke(this, character);
}
