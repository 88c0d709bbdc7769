using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>Arrow button controls for the vehicle in a maze. Only one button is active at a time.</summary>
sealed class MazeSteering
{
    /// <summary>
    /// Maximum duration of a tap on an arrow button, in seconds. A tap moves the vehicle by one cell, and a longer press until the button
    /// is released. Must not be shorter than the time in which the vehicle drives half a cell, because it would return to its cell after a
    /// press in between.
    /// </summary>
    const float ClickTime = .14f;

    SceneObject? pressedButton;
    MazeDirection desiredDirection;
    double pressTime;

    public bool IsButtonPressed => pressedButton is not null;

    public bool IsPressed(SceneObject button) => button == pressedButton;

    public void Press(SceneObject button, MazeDirection direction)
    {
        pressedButton = button;
        desiredDirection = direction;
        pressTime = Time.Now;
    }

    /// <summary>Moves the vehicle in the direction of the pressed button, until it hits a wall or <see cref="Stop"/> is called.</summary>
    public void Drive(MobbiDraggableMazePiece vehicle)
    {
        switch (desiredDirection)
        {
            case MazeDirection.Up: vehicle.MoveUp(); break;
            case MazeDirection.Down: vehicle.MoveDown(); break;
            case MazeDirection.Left: vehicle.MoveLeft(); break;
            default: vehicle.MoveRight(); break;
        }
    }

    public void Stop(MobbiDraggableMazePiece vehicle)
    {
        pressedButton = null;
        vehicle.StopMoving();
    }

    /// <summary>Moves the vehicle by one cell if the press was short enough to be a tap. Called when the button is released.</summary>
    public void FinishTap(MobbiDraggableMazePiece vehicle)
    {
        if (Time.Now - pressTime < ClickTime) vehicle.MoveOneSquare(desiredDirection);
    }

    /// <summary>Clears the pressed button, for example when the maze is solved.</summary>
    public void Reset() => pressedButton = null;
}
