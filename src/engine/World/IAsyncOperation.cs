namespace Toybox;

/// <summary>An operation that takes some time. A coroutine can wait for it.</summary>
public interface IAsyncOperation
{
    bool IsDone { get; }
}
