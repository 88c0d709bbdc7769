namespace Mobbi.AttachPoints;

/// <summary>Draggable item with a list of attach points, which serve as its drop targets.</summary>
public interface IAttachPointCollection
{
    void AddAttachPoint(AttachPoint point);

    void RemoveAttachPoint(AttachPoint point);

    void AddAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void RemoveAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void ClearAttachPoints();
}
