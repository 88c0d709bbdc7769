namespace Mobbi;

/// <summary>Component that needs an object to work with, such as the building area it belongs to.</summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
