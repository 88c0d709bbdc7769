namespace Mobbi.WinterHoliday;

/// <summary>Flight of a present that the player has flicked away.</summary>
static class PresentFlick
{
    /// <summary>Minimum horizontal release speed for a flick, in units per second.</summary>
    const float MinHorizontalSpeed = 5;

    /// <summary>Minimum vertical release velocity for a flick, in units per second. Positive values are up.</summary>
    const float MinVerticalVelocity = -2;

    /// <summary>Maximum speed of a flicked present, in units per second.</summary>
    const float MaxSpeed = 15;

    /// <summary>Gravity for a flicked present, in units per second squared.</summary>
    const float Gravity = 20;

    /// <summary>Whether a release velocity counts as a flick, which makes the present fly away.</summary>
    public static bool IsFlick(Vector3 velocity) =>
        velocity.Y > MinVerticalVelocity && MathF.Abs(velocity.X) > MinHorizontalSpeed;

    /// <summary>Coroutine that moves a present along an arc until it is off-screen.</summary>
    public static IEnumerator<Wait> FlyOffScreen(Transform present, Renderer renderer, Vector3 velocity)
    {
        if (velocity.Length() > MaxSpeed) velocity = velocity.Normalized() * MaxSpeed;
        while (renderer.IsVisible)
        {
            present.Position += velocity * Time.Delta;
            velocity.Y -= Gravity * Time.Delta;
            yield return Wait.NextFrame;
        }
    }
}
