namespace Mobbi.PlayHouse;

/// <summary>Keeps an object at a fixed distance from a pivot, on the side facing the camera.</summary>
sealed class Satelite : Component
{
    public Transform pivot = null!;
    public float radius = 1;

    protected override void OnLateUpdate() =>
        Transform.Position = pivot.Position + (Camera.GetCameraOf(this).Transform.Position - pivot.Position).Normalized() * radius;
}
