namespace Engine;

public enum IdentityProvider { Google, Apple }

/// <summary>A user who has signed in. The id of an account never changes.</summary>
public sealed record IdentityUser(string Id, IdentityProvider Provider, string Name);
