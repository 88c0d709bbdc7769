namespace Mobbi.AttachPoints;

/// <summary>Item with a list of attach points on which it can be dropped.</summary>
public interface IAttachPointCollection
{
    void AddAttachPoint(AttachPoint point);

    void RemoveAttachPoint(AttachPoint point);

    void AddAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void RemoveAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void ClearAttachPoints();
}
