/*
 * Keeps a single Logger instance, so that callers within this assembly share it.
 */
using Brenmoor.System;

namespace Brenmoor.Roulette.System.Internal;

internal static class MyLogger
{
    public static Logger Log { get; } = new("Roulette");
}
