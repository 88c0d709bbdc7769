namespace Mobbi.RecycleAndGo;

/// <summary>Hop and squash animations of a bag. They only move the bag's model, not the bag itself.</summary>
sealed class BagAnimation(SO_Bag bag)
{
    const float HopTime = 1;
    const float HopRotation = 20;
    const float SquashTime = .3f;

    Coroutine? movement;

    Transform Model => bag.onCameraRenderer.Transform;

    /// <summary>Makes the bag hop and swing as a prompt for an idle player.</summary>
    public void Hop()
    {
        var model = Model;
        float worldToLocalScale = model.UnitScale * model.Parent!.LocalScale.Y;
        float height = GameRandom.Range(.15f, .35f) / worldToLocalScale;
        float swing = GameRandom.Happens(.5f) ? HopRotation : -HopRotation;
        bag.Over(ref movement, HopTime, progress =>
        {
            model.LocalPosition = new(0, height * MathF.Sin(MathF.PI * progress), 0);
            model.LocalEulerAngles = new(swing * MathF.Sin(4 * MathF.PI * progress), 0, 0);
        }, onComplete: ResetLook);
    }

    public void Squash()
    {
        ResetLook();
        var model = Model;
        bag.Over(ref movement, SquashTime, progress =>
        {
            float squash = .14f * MathF.Sin(MathF.Tau * progress);
            model.LocalScale = new(1 + squash, 1 - squash, 1 + squash);
        }, onComplete: ResetLook);
    }

    public void Stop()
    {
        movement?.Stop();
        ResetLook();
    }

    void ResetLook()
    {
        Model.LocalEulerAngles = default;
        Model.LocalPosition = default;
        Model.LocalScale = Vector3.One;
    }
}
