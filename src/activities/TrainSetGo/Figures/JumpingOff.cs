using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Makes a figure jump off the train or another seat.</summary>
sealed class JumpingOff(TSG_Tottle figure)
{
    /// <summary>Z coordinate of the platform in front of the train, where riders get off.</summary>
    const float PlatformZ = 5;

    // Invisible marker at the figure's landing position.
    readonly Transform jumpOffTrainTarget = new SceneObject(name: "JumpFromTrainTarget").Transform;

    /// <summary>Makes the figure jump from its seat to the ground in front of the train.</summary>
    public void JumpOffTrain(Action? doOnComplete)
    {
        jumpOffTrainTarget.Position = new(figure.Transform.Position.X, 0, PlatformZ);
        figure.JumpUninterrupted(jumpOffTrainTarget, doAlways: doOnComplete);
    }

    /// <summary>Makes the figure jump from its seat to the ground in front of the train, as a step of a task.</summary>
    public Wait JumpToPlatform(FigureTask task) => JumpDown(task, figure.Transform.Position with { Z = PlatformZ });

    /// <summary>Makes the figure jump from its seat to a position on the ground, as a step of a task.</summary>
    public Wait JumpDown(FigureTask task, Vector3 to) => task.Step(onComplete =>
    {
        jumpOffTrainTarget.Position = to with { Y = figure.groundLevel };
        return figure.JumpUninterrupted(jumpOffTrainTarget, doOnComplete: onComplete);
    });

    /// <summary>Moves the figure in front of the train immediately, without changing its height.</summary>
    public void MoveToPlatform() => figure.Transform.Position = figure.Transform.Position with { Z = PlatformZ };

    /// <summary>Destroys the marker at the landing position. Called when the figure is destroyed.</summary>
    public void RemoveTarget() => jumpOffTrainTarget.AliveOrNull()?.Object.Destroy();
}
