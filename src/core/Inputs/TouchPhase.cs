namespace Quillmark.Inputs;

public enum TouchPhase
{
    Began = 0,
    Stationary = 1,
    Moved = 2,

    /// <summary>The finger was lifted from the screen in this frame.</summary>
    Released = 3,

    Ended = 4,
}
