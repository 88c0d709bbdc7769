namespace Quillmark.AgeGate;

/// <summary>Callback for the result of an age gate.</summary>
/// <param name="result">"success" if the question was answered correctly.</param>
public delegate void OnAgeGateClosed(string result);
