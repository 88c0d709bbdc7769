namespace Mobbi;

/// <summary>Is given something that it works with, such as the cloud or the building area that it belongs to.</summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
