using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>
/// Base class for figures (small toy characters). Provides access to the figure's animations, head and face, and controls how it is
/// dragged.
/// </summary>
public abstract class AbstractFigure : AttachableObject
{
    /// <summary>
    /// Component that controls the figure's animations. Defaults to the one on the figure or its children, which is added if missing.
    /// </summary>
    public BaseTottleAnimator animator = null!;

    /// <summary>
    /// Component that controls the figure's head. Defaults to the one on the figure or its children, which is added if missing.
    /// </summary>
    public TottleHead head = null!;

    /// <summary>Renderer used to check whether the figure is visible to a camera.</summary>
    public Renderer? visibilityRenderer;

    /// <summary>Face of the figure, which shows its facial expressions. Null for animals.</summary>
    public TottleHumanFace? face;

    public virtual bool IsSitting => animator.IsSitting;

    /// <summary>Whether the figure or its shadow is visible to any camera. See also <see cref="CameraEdges.IsInView"/>.</summary>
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

    /// <summary>Shows a facial expression for a duration in seconds. Has no effect on animals.</summary>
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

    /// <summary>Returns the rotation of the figure while it is dragged in mid-air.</summary>
    public virtual Quaternion GetInAirDragRotation() => Transform.Rotation;

    /// <summary>
    /// Modifies the position and rotation of the dragged figure. Override it to limit where the figure can be dragged. Changes nothing by
    /// default.
    /// </summary>
    public virtual (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position, rotation);

    /// <summary>Creates the plane in which the figure is dragged. By default, a vertical plane through its current position.</summary>
    protected virtual Plane CreateDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    protected override void OnCreated()
    {
        base.OnCreated();
        animator ??= this.GetInChildren<BaseTottleAnimator>() ?? this.Add<BaseTottleAnimator>();
        head ??= this.GetInChildren<TottleHead>() ?? this.Add<TottleHead>();
        DraggingPlane = CreateDraggingPlane();
    }
}
