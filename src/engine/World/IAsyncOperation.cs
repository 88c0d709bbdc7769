namespace Toybox;

/// <summary>Asynchronous operation that a coroutine can wait for.</summary>
public interface IAsyncOperation
{
    bool IsDone { get; }
}
