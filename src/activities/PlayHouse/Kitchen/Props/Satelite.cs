namespace Mobbi.PlayHouse;

/// <summary>Component that keeps its object at a fixed distance from a pivot, on the side that faces the camera.</summary>
sealed class Satelite : Component
{
    public Transform pivot = null!;
    public float radius = 1;

    protected override void OnLateUpdate() =>
        Transform.Position = pivot.Position + (Camera.GetCameraOf(this).Transform.Position - pivot.Position).Normalized() * radius;
}
