namespace Mobbi;

/// <summary>Flight of food that the player has flicked away: it spins through the air in an arc until it is off-screen.</summary>
static class FoodFlight
{
    const float Gravity = 10;

    /// <summary>Spin speed of the flying food, in degrees per second.</summary>
    const float SpinSpeed = 360;

    /// <summary>Coroutine that makes the food fly in an arc, and destroys it when it is off-screen.</summary>
    /// <param name="velocity">Initial velocity, in world units per second.</param>
    public static IEnumerator<Wait> FlyOffScreen(SceneObject food, Vector3 velocity)
    {
        var visibleRenderer = food.GetAllInChildren<Renderer>().Find(renderer => renderer is not ParticleSystem);
        do
        {
            velocity.Y -= Gravity * Time.Delta;
            food.Transform.Position += velocity * Time.Delta;
            food.Transform.RotateInWorld(z: -MathF.CopySign(SpinSpeed, velocity.X) * Time.Delta);
            yield return Wait.NextFrame;
        }
        while (visibleRenderer is { IsVisible: true });
        food.Destroy();
    }
}
