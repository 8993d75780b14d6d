namespace Engine;

public enum IdentityProvider { Google, Apple }

/// <summary>Somebody who has signed in. The id is the same on every sign-in with that account.</summary>
public sealed record IdentityUser(string Id, IdentityProvider Provider, string Name);
