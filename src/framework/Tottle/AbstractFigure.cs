using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>
/// Base class for figures. Provides access to the animations, head and face of a figure, and defines how it is held during a drag.
/// </summary>
public abstract class AbstractFigure : AttachableObject
{
    /// <summary>
    /// Component that controls the figure's animations. By default, the one on the object or its children, which is added if necessary.
    /// </summary>
    public BaseTottleAnimator animator = null!;

    /// <summary>
    /// Component for the head of the figure. By default, the one on the object or its children, which is added if necessary.
    /// </summary>
    public TottleHead head = null!;

    /// <summary>Renderer that determines whether the figure is visible to a camera.</summary>
    public Renderer? visibilityRenderer;

    /// <summary>Face component with the figure's expressions. Null for animals.</summary>
    public TottleHumanFace? face;

    public virtual bool IsSitting => animator.IsSitting;

    /// <summary>Whether the figure or its shadow is visible to a camera. See also <see cref="CameraEdges.IsInView"/>.</summary>
    public virtual bool IsVisible => visibilityRenderer.AliveOrNull() is { IsVisible: true };

    public Transform HeadTransform => head.HeadTransform;

    public bool CanLookAround
    {
        get => head.CanLookAround;
        set => head.CanLookAround = value;
    }

    public void ResetNeck() => head.ResetNeckRotations();

    public void SetTemporaryObjectOfInterest(Transform transform, float timeOut, bool overrideCurrent) =>
        head.SetTemporaryObjectOfInterest(transform, timeOut, overrideCurrent);

    /// <summary>Shows a facial expression of the figure for a duration in seconds. Has no effect on animals.</summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void PushExpression(Vector3 expression, float duration, bool overwritePreviousExpressions) =>
        face.AliveOrNull()?.PushExpression(expression, duration, overwritePreviousExpressions);

    public void PopExpression() => face.AliveOrNull()?.PopExpression();

    public void ClearExpressions() => face.AliveOrNull()?.ClearExpressions();

    public override void AttachToPoint(AttachPoint? point)
    {
        if (point.AliveOrNull() is not { } free || !free.CanAttach(this)) return;
        free.Attach(this);
        ResetNeck();
    }

    public override void Detach()
    {
        if (!AttachPoint.IsAlive()) return;
        base.Detach();
        ResetNeck();
    }

    /// <summary>Returns the rotation of the figure while it is dragged through the air.</summary>
    public virtual Quaternion GetInAirDragRotation() => Transform.Rotation;

    /// <summary>Returns the position and rotation of the figure for a drag. Override it to limit where the figure can be dragged.</summary>
    public virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    /// <summary>
    /// Creates the plane in which the figure is dragged. By default, a vertical plane through the figure's current position.
    /// </summary>
    protected virtual Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    protected override void OnCreated()
    {
        base.OnCreated();
        animator ??= this.GetInChildren<BaseTottleAnimator>() ?? this.Add<BaseTottleAnimator>();
        head ??= this.GetInChildren<TottleHead>() ?? this.Add<TottleHead>();
        DraggingPlane = CreateDraggingPlane();
    }
}
