namespace Quillmark.AgeGate;

/// <param name="result">"success" if a grown-up has passed.</param>
public delegate void OnAgeGateClosed(string result);
