namespace Mobbi.AttachPoints;

/// <summary>Knows the points that it may be dropped on.</summary>
public interface IAttachPointCollection
{
    void AddAttachPoint(AttachPoint point);

    void RemoveAttachPoint(AttachPoint point);

    void AddAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void RemoveAttachPoints<T>(IEnumerable<T> points) where T : AttachPoint;

    void ClearAttachPoints();
}
