namespace Quillmark.ActionManagement;

public enum ActionState
{
    Idle = 0,
    InProgress = 1,
    Success = 2,
    Failure = 3,
    Cancelled = 4,
}
