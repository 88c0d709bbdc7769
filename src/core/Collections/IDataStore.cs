namespace Quillmark.Collections;

public interface IDataStore : IReadOnlyDataStore
{
    string this[string key] { get; set; }
}
