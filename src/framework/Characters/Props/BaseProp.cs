using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>A thing that children drag from one <see cref="AttachPoint"/> to another.</summary>
public abstract class BaseProp : Component, IAttachable
{
    public abstract bool IsDragging { get; }

    public abstract void AttachToPoint(AttachPoint? point);

    /// <summary>Leaves the point that it is on.</summary>
    public abstract void Detach();
}
