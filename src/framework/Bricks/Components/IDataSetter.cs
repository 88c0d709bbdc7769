namespace Mobbi;

/// <summary>
/// Component with an injected dependency, such as the building area to which it belongs, which is passed to <see cref="SetData"/>.
/// </summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
