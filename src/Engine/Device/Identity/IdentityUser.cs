namespace Engine;

public enum IdentityProvider { Google, Apple }

/// <summary>A user who has signed in. The id is the same at every sign-in with the same account.</summary>
public sealed record IdentityUser(string Id, IdentityProvider Provider, string Name);
