namespace Toybox;

/// <summary>Something that takes a while and that a routine can wait for.</summary>
public interface IAsyncOperation
{
    bool IsDone { get; }
}
