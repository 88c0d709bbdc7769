namespace Mobbi;

/// <summary>Component that receives an object it depends on, such as its building area, through <see cref="SetData"/>.</summary>
public interface IDataSetter<in T>
{
    void SetData(T data);
}
