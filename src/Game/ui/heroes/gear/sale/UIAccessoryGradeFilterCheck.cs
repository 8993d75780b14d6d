/*
 * A filter box that stands for one accessory grade.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIAccessoryGradeFilterCheck : UITypeTab<AccessoryGrade>;
