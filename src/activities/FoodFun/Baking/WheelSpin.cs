namespace Mobbi.FoodFun;

/// <summary>Spin animation of the cake selection wheel. Starts at a random angle and slows to a stop.</summary>
sealed class WheelSpin(CakeSelectionScreen wheel)
{
    /// <summary>Initial spin speed, in degrees per second.</summary>
    const float RotationSpeed = 540;

    /// <summary>Deceleration in degrees per second squared.</summary>
    const float Deceleration = 180;

    static readonly float[] randomRotations = [-75, 100, 190];

    public IEnumerator<Wait> Play()
    {
        SpinBy(GameRandom.Pick(randomRotations));
        for (float speed = RotationSpeed; speed > 0; speed -= Deceleration * Time.Delta)
        {
            SpinBy(speed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Rotates the wheel while keeping the cakes upright.</summary>
    void SpinBy(float degrees)
    {
        wheel.selectionGroup.Rotate(z: -degrees);
        wheel.TurnCakesUpright();
    }
}
