namespace Mobbi;

/// <summary>Takes what somebody else has for it: most often the one that it belongs to.</summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
