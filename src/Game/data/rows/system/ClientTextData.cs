namespace Karvex.Data.Client;

/// <summary>A row of the text table.</summary>
public sealed class ClientTextData : TextData;
