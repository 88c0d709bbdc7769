namespace Mobbi.NumberTrain;

/// <summary>Figure that travels on the train: a child or the cat.</summary>
interface ITrainFigure
{
    /// <summary>Seat of the figure, or null.</summary>
    BaseSnapPeg? SnapPeg { get; }

    /// <summary>Moves the figure off the screen.</summary>
    void Hide();

    void JumpOffTrain();

    /// <summary>Makes the figure jump off a carriage. Has no effect if it sits on the engine.</summary>
    void JumpOffCarriage();
}
