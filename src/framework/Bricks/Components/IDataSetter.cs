namespace Mobbi;

/// <summary>Component that receives a dependency through <see cref="SetData"/>, for example the building area it belongs to.</summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
