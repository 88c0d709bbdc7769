namespace Mobbi.NumberTrain;

/// <summary>Character that travels on the train: a rider or the cat.</summary>
interface ITrainFigure
{
    /// <summary>Seat that the character is sitting on, or null.</summary>
    BaseSnapPeg? SnapPeg { get; }

    /// <summary>Moves the character off-screen.</summary>
    void Hide();

    void JumpOffTrain();

    /// <summary>Makes the character jump off a carriage. Has no effect if the character is on the engine.</summary>
    void JumpOffCarriage();
}
