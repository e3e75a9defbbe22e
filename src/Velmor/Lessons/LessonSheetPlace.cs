namespace Velmor.UI;

/// <summary>Where the sheet of a lesson can stand, the best place first: twice at the upper edge, above the mat, and where the mat lies.
/// Only steps that ask for it have it there beside the button that ends a turn.</summary>
public enum LessonSheetPlace { Middle, Left, AboveMat, Foot, FootLeft }
