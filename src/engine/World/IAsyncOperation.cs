namespace Toybox;

/// <summary>Asynchronous operation. A coroutine can wait for it.</summary>
public interface IAsyncOperation
{
    bool IsDone { get; }
}
