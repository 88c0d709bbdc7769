using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Makes a figure jump off its seat, on the train or elsewhere.</summary>
sealed class JumpingOff(TSG_Tottle figure)
{
    /// <summary>Z coordinate of the spot on the platform where riders land, in front of the train.</summary>
    const float PlatformZ = 5;

    // Invisible marker at the figure's landing position.
    readonly Transform jumpOffTrainTarget = new SceneObject(name: "JumpFromTrainTarget").Transform;

    /// <summary>Makes the figure jump off its seat onto the platform in front of the train.</summary>
    /// <param name="doOnComplete">Called when the jump ends, even if it was interrupted. Can be null.</param>
    public void JumpOffTrain(Action? doOnComplete)
    {
        jumpOffTrainTarget.Position = new(figure.Transform.Position.X, 0, PlatformZ);
        figure.JumpUninterrupted(jumpOffTrainTarget, doAlways: doOnComplete);
    }

    /// <summary>Returns a task step in which the figure jumps off its seat onto the platform in front of the train.</summary>
    public Wait JumpToPlatform(FigureTask task) => JumpDown(task, figure.Transform.Position with { Z = PlatformZ });

    /// <summary>Returns a task step in which the figure jumps off its seat to a position on the ground.</summary>
    /// <param name="to">Landing position. Its y coordinate is ignored.</param>
    public Wait JumpDown(FigureTask task, Vector3 to) => task.Step(onComplete =>
    {
        jumpOffTrainTarget.Position = to with { Y = figure.groundLevel };
        return figure.JumpUninterrupted(jumpOffTrainTarget, doOnComplete: onComplete);
    });

    /// <summary>Teleports the figure onto the platform in front of the train, without changing its height.</summary>
    public void MoveToPlatform() => figure.Transform.Position = figure.Transform.Position with { Z = PlatformZ };

    /// <summary>Destroys the marker for the landing position. Call this when the figure is destroyed.</summary>
    public void RemoveTarget() => jumpOffTrainTarget.AliveOrNull()?.Object.Destroy();
}
