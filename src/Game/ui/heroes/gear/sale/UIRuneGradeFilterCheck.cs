/*
 * A filter box that stands for one rune grade.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIRuneGradeFilterCheck : UITypeTab<RuneGrade>;
