namespace Mobbi.TrainSetGo;

/// <summary>Makes a character beside the railway line greet the passing train: people wave, and animals hop.</summary>
public sealed class TrainGreeter : Component
{
    // Distance from the train at which the greeting starts, in units. It is large enough to see the greeting at top speed.
    const float GreetingDistance = 13;

    bool isTrainNear;

    /// <summary>Makes an object react to taps with a sound. People and animals also greet the passing train.</summary>
    /// <param name="toy">Toy that the object was created from.</param>
    public static SceneObject MakeResponsive(SceneObject sceneObject, Toy toy)
    {
        sceneObject.AddTapResponse(ToySounds.GetTapSound(toy));
        if (toy.HasProceduralAnimation)
        {
            sceneObject.Add<TrainGreeter>();
            return sceneObject;
        }
        // Starts the looping animation of carousels, diggers and other machines.
        if (sceneObject.Get<Animator>() is { } animator && animator.HasParameter("IsWorking")) animator.SetBool("IsWorking", true);
        return sceneObject;
    }

    protected override void OnUpdate()
    {
        bool wasNear = isTrainNear;
        isTrainNear = TrainController_TSG.Instance.AliveOrNull() is { } train
            && MathF.Abs(train.Transform.Position.X - Transform.Position.X) < GreetingDistance;
        if (!isTrainNear || wasNear) return;
        var animator = this.Require<Animator>();
        if (animator.HasParameter("Wave")) animator.SetTrigger("Wave");
        else animator.Play(AnimalGaits.Hop);
    }
}
