namespace Mobbi.WinterHoliday;

/// <summary>Slide of a fallen skater, who spins across the ice and then gets up.</summary>
sealed class IceSlide(Skater skater, SkatingMotion motion)
{
    /// <summary>Minimum duration of a fallen skater's slide across the ice, in seconds.</summary>
    const float MinSeconds = 1.5f;

    /// <summary>Friction of a fallen skater on the ice, as a multiple of skate friction.</summary>
    const float BodyFriction = 4;

    /// <summary>Whether the skater is sliding across the ice after a fall.</summary>
    public bool IsSliding { get; private set; }

    /// <summary>Coroutine in which the skater slides to a stop and gets up.</summary>
    /// <param name="bump">Velocity after the collision. Zero for a random direction.</param>
    public IEnumerator<Wait> Slide(Vector3 bump)
    {
        if (bump == default) bump = Vector3.Transform(Vector3.UnitZ, Angle.Euler(0, GameRandom.Range(0, 360f), 0));
        var direction = bump.Normalized();
        motion.Speed = Math.Clamp(bump.Length(), .5f * skater.maxSkateSpeed, .85f * skater.maxSkateSpeed);
        float rotationSpeed = MathF.Max(motion.Speed, 1.5f) * 90 * (GameRandom.Happens(.5f) ? 1 : -1);
        float time = 0;
        IsSliding = true;
        try
        {
            yield return Wait.NextFrame;
            while ((motion.Speed > 0 || time < MinSeconds) && !skater.IsIdle())
            {
                motion.SlowDown(BodyFriction);
                motion.Velocity = direction * motion.Speed;
                skater.MoveOnIce(motion.Velocity);
                rotationSpeed -= 2 * BodyFriction * skater.iceFriction * Time.Delta;
                skater.Transform.Rotation =
                    Quaternion.Concatenate(skater.Transform.Rotation, Angle.Euler(0, rotationSpeed * Time.Delta, 0));
                yield return Wait.NextFrame;
                time += Time.Delta;
            }
            while (!skater.IsIdle()) yield return Wait.NextFrame;
        }
        finally
        {
            IsSliding = false;
        }
        skater.Skate(skater.GetSkateDir(bump));
    }
}
